import ExpoModulesCore
import UIKit

/// Replaces the root view controller to work around two bugs:
/// - The status bar ignores React Native's `StatusBar`, because react-native-screens lets the topmost screen choose the
///   style. For example, the clock would be black on the scanner. Remove `childForStatusBarStyle` and
///   `childForStatusBarHidden` once the library does this only for screens that set a style.
/// - Sharing crashes the app on unfolded iPhones. Remove `present` once React Native positions its share sheet in all wide
///   windows.
public class StatusBarHandler: ExpoReactDelegateHandler {
  public override func createRootViewController() -> UIViewController? {
    return RootViewController()
  }
}

private class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
  override var childForStatusBarHidden: UIViewController? { nil }

  /// Positions the share sheet in wide windows. Without a position, iOS terminates the app. React Native sets one only on
  /// iPads. Skip this in narrow windows, where it would change the sheet into a popover.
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
