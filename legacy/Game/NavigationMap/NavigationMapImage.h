#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Hollwick {

/// The map's picture, which the player can point at.
class NavigationMapImage : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Event<Engine::Vec2> OnPicked;  // as shares of the picture, from its bottom left
    Engine::Event<> OnCleared;             // by the right button

    void OnPointerClick(Engine::PointerEvent& event) override;
};

}  // namespace Hollwick
