#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/Cleaners/CleanerSetting.h"

namespace Hollwick::PlayerWorkers {

class CleanerData;

/// The cleaning company: who works for the player, and in which of his houses.
class WorkersManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<WorkersManager> Instance;
    inline static Engine::StaticEvent<> RefreshCleanerUiEvent;

    std::vector<CleanerSetting> cleanerSettingSO;

    /// None until that cleaner is unlocked.
    const CleanerData* GetCleanerData(int ID) const;
    /// None for an unknown number.
    const CleanerSetting* GetCleanerSettingSO(int ID) const;
    bool IsHouseCleaning(int houseNo) const;
    static int GetHouseCleanPrice(const CleanerSetting& cleaner, int houseNo);
    /// Whether fewer than four are unlocked. Unlock itself has no limit.
    bool CanHireCleaner() const;

    /// False, with a message to the player, if he has too little experience.
    bool Unlock(const CleanerSetting& cleaner);
    /// The same with money. The cleaner must be idle.
    bool SendToHouse(const CleanerSetting& cleaner, int houseNo);

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    void OnFrame() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void Finish(CleanerData& cleaner);
    CleanerData* Find(int ID) const;

    std::vector<std::shared_ptr<CleanerData>> CleanersData;
};

}  // namespace Hollwick::PlayerWorkers
