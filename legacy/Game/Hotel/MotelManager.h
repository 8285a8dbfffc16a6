#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/Hotel/MotelData.h"

namespace Hollwick {
class BuildProgress;
}

namespace Hollwick::Motel {

class Room;

/// The motel: bought once, then room by room. Every morning guests leave, rooms have got dirty, and now and then there
/// is an invoice.
class MotelManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<MotelManager> Instance;

    std::vector<Engine::Ref<Room>> modelSuiteList;  // in the order in which they are built
    Engine::Ref<Engine::SceneObject> motelBuySign;
    std::vector<Engine::Ref<Engine::SceneObject>> motelRoomSaleSigns;  // one for each room
    Engine::Ref<Engine::SceneObject> site;                             // what stands where a room is being built
    Engine::Ref<Engine::SceneObject> risingRoom;                       // comes out of the ground there
    Engine::Ref<BuildProgress> progress;                               // over the site
    /// Rooms, money, staff: whatever the screens show.
    Engine::Event<> OnChanged;

    MotelData& Data() { return *motelData; }

    void PurhaseMotel();
    void PurchaseNewMotelRoom();
    /// Before the rooms are empty again, they have got dirty.
    void ShopsOpen();
    void RefreshMotels();

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;
    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override { return {motelData}; }

private:
    int CalculateInvoice() const;
    void CompleteBuilding();

    std::shared_ptr<MotelData> motelData = std::make_shared<MotelData>();
};

}  // namespace Hollwick::Motel
