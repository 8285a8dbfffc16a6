/*
 * Groups components, colliders and whole objects so that one call switches them all on or off.
 */
#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

/// Everything that must be switched to make a thing appear or disappear.
struct ObjectVisibiltyToggler {
    // These and the colliders are switched singly while their object stays active; entries of the
    // third list go as a whole.
    std::vector<Engine::Ref<Engine::Component>> m_BehavioursToToggle;
    std::vector<Engine::Ref<Engine::Collider>> m_CollidersToToggle;
    std::vector<Engine::Ref<Engine::SceneObject>> m_GameObjectsToToggle;

    void EnableObjects() const { Switch(true); }
    void DisableObjects() const { Switch(false); }

private:
    // Entries are used without a check, so each has to point to something.
    void Switch(bool on) const {
        for (const auto& behaviour : m_BehavioursToToggle) behaviour->SetEnabled(on);
        for (const auto& collider : m_CollidersToToggle) collider->SetEnabled(on);
        for (const auto& object : m_GameObjectsToToggle) object->SetActive(on);
    }
};

}  // namespace Trekmont
