Pod::Spec.new do |spec|
  spec.name = 'ShopStatusBar'
  spec.version = '1.0.0'
  spec.summary = 'Applies the status bar style that the app sets.'
  spec.author = 'Lanvoy'
  spec.homepage = 'https://lanvoy.example'
  spec.platforms = { :ios => '16.4' }
  spec.source = { :git => '' }
  spec.static_framework = true
  spec.source_files = '*.swift'
  spec.dependency 'ExpoModulesCore'
end
