#pragma once

#include <string>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/Player/CharacterUI.h"

namespace Hollwick {

struct WifeUI;

/// The character that the player has chosen. Until then all his abilities are average.
class PlayerCharacter : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    /// Stored on the device, for screens that greet the player.
    static constexpr const char* NamePreference = "PLAYER_NAME";
    inline static Engine::Ref<PlayerCharacter> Instance;
    inline static Engine::StaticEvent<> OnChosen;

    bool IsChosen() const { return chosen >= 0; }
    void Choose(int index, const std::string& name);
    static const CharacterUI& Traits();
    /// As he typed it, safe for any label.
    static Engine::Wording Name();
    /// None when he lives alone.
    const WifeUI* Wife() const;
    static constexpr int Nobody = -1;
    /// Also true once he has said that he lives alone.
    bool IsWifeChosen() const { return wife >= Nobody; }
    void ChooseWife(int index) { wife = index; }

    void OnWake() override { Instance = this; }
    void OnFrame() override;
    void OnEnable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void GetHouseholdMoney();

    static constexpr int NotAsked = -2;
    int chosen = -1;
    int wife = NotAsked;
};

}  // namespace Hollwick
