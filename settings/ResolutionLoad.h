#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Dropdown;
}

namespace Tunewell {

/// A choice among the game's own list of screen sizes, kept apart from the profile. It takes the place of a
/// ResolutionController, for menus without a settings runner: both on one screen would undo each other.
class ResolutionLoad : public Engine::Component {
public:
    Engine::Ref<Engine::Dropdown> dropDown;

    /// For the dropdown's event.
    void OnValueChanged();

    void OnWake() override { SetupList(); }

private:
    void SetupList();
};

}  // namespace Tunewell
