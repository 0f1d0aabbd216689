import ExpoModulesCore
import UIKit

/// With scenes the root view's controller decides how the status bar looks. react-native-screens has it ask the topmost
/// screen instead, which knows nothing of `StatusBar`: the clock would be black on the scanner. That part can go when that
/// library leaves the decision to screens that set a style themselves, and the other one when React Native names the place
/// of its sheets in all wide windows.
public class StatusBarHandler: ExpoReactDelegateHandler {
  public override func createRootViewController() -> UIViewController? {
    return RootViewController()
  }
}

private class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
  override var childForStatusBarHidden: UIViewController? { nil }

  /// The sheet for sharing wants to know where it belongs in a window as wide as that of an opened folding iPhone, or the
  /// system closes the application. React Native says so only on iPads. In narrow windows it would make another sheet of it.
  override func present(
    _ viewControllerToPresent: UIViewController,
    animated flag: Bool,
    completion: (() -> Void)? = nil
  ) {
    if traitCollection.horizontalSizeClass == .regular,
      let popover = viewControllerToPresent.popoverPresentationController,
      popover.sourceView == nil {
      popover.sourceView = view
      popover.sourceRect = CGRect(x: view.bounds.midX, y: view.bounds.midY, width: 0, height: 0)
    }
    super.present(viewControllerToPresent, animated: flag, completion: completion)
  }
}
