#pragma once

#include <optional>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

/// Opens the town's businesses each morning and closes them in the evening. The night belongs to the player: he can go
/// to bed at once; if he stays up, the next day begins by itself.
class ShopHours : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<ShopHours> Instance;

    /// How many seconds of the day are left, for a player who is still up.
    inline static Engine::StaticEvent<int> OnSecondLeft;

    int closingHour = 20;
    float lateSeconds = 45;  // from the last hour that the clock shows to the next morning

    static bool AreOpen();
    /// Ends the player's day.
    void GoToBed();

    void OnWake() override { Instance = this; }
    void OnFrame() override;
    Engine::ValueList SaveMembers() override { return {AreOpen()}; }
    void LoadMembers(const Engine::ValueList& members) override { areOpen = members.at(0).As<bool>(); }

private:
    void CloseShops();
    Engine::Sequence StayUp();
    Engine::Sequence Night(bool isInBed);

    std::optional<bool> areOpen;  // unknown in saves from before this was stored
    Engine::SequenceHandle late, night;
};

}  // namespace Hollwick
