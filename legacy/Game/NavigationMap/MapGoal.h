/*
 * On loading, the saved place waits in `loaded` until the People step, when the map is led there
 * and `loaded` is emptied; saving prefers the map's current goal over it.
 */
#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

/// Saves the place that the player's map leads to.
class MapGoal : public Engine::Component, public Trekmont::ISaveableComponent, public Trekmont::IResumable {
public:
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(Trekmont::LoadStep step) override;

private:
    std::optional<Engine::Vec3> loaded;
};

}  // namespace Hollwick
