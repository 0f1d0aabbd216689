Pod::Spec.new do |spec|
  spec.name = 'ShopApplePay'
  spec.version = '1.0.0'
  spec.summary = 'Shows the Apple Pay sheet and returns its payment token.'
  spec.author = 'Lanvoy'
  spec.homepage = 'https://lanvoy.example'
  spec.platforms = { :ios => '16.4' }
  spec.source = { :git => '' }
  spec.static_framework = true
  spec.frameworks = 'PassKit'
  spec.source_files = '*.swift'
  spec.dependency 'ExpoModulesCore'
end
