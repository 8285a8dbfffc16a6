#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/IPlayerProfile.h"

namespace Velmora::Game {

class PlayerDatabase;

/// Holds the player's profile and saves it. It wakes before everything that reads the profile.
class ScriptableSaver : public Engine::Component, public Trekmont::ISaveableComponent, public Trekmont::IPlayerProfile {
public:
    static constexpr int WakePriority = -10;
    inline static Engine::Ref<ScriptableSaver> Instance;

    ScriptableSaver();
    /// Has the values of a new game until a saved one is loaded into it.
    const std::shared_ptr<PlayerDatabase> playerDatabase;

    int Level() const override;
    bool HasAppeared() const override;
    void SetHasAppeared() override;
    bool MayKeepPets() const override;
    bool TryPay(int price) override;
    double Money() const override;
    void Earn(int money) override;
    void NoteTime(int hour, int minute, float dayDurationInMinutes) override;

    void OnWake() override;
    void OnEnable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
};

}  // namespace Velmora::Game
