import ExpoModulesCore
import UIKit

/// With scenes the root view's controller decides how the status bar looks. react-native-screens has it ask the topmost
/// screen instead, which knows nothing of `StatusBar`: the clock would be black on the scanner. This module can go when
/// that library leaves the decision to screens that set a style themselves.
public class StatusBarHandler: ExpoReactDelegateHandler {
  public override func createRootViewController() -> UIViewController? {
    return RootViewController()
  }
}

private class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
  override var childForStatusBarHidden: UIViewController? { nil }
}
