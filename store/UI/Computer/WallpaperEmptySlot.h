#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

/// A wallpaper to choose.
class WallpaperEmptySlot : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> image;
    Engine::Ref<Engine::SceneObject> check;  // shown on the current one
};

}  // namespace Velmora::Game::Computer::UI
