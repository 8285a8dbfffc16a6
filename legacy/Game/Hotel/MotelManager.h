#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/Hotel/MotelData.h"

namespace Engine {
class Template;
}

namespace Trekmont {
class Door;
}

namespace Hollwick::Motel {

class CustomerSpawner;
class MotelRoomBuilding;
class Room;

/// A kind of guest.
struct Customers {
    int ID = 0;
    Engine::Ref<const Engine::Template> customerPrefab;
};

/// The motel: bought once, then built room by room. Every morning the guests leave and their rooms need cleaning, and
/// now and then there is an invoice.
class MotelManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<MotelManager> Instance;

    Engine::Ref<CustomerSpawner> customerSpawner;
    std::vector<Customers> customersSettings;
    Engine::Ref<MotelRoomBuilding> motelRoomBuilding;
    Engine::Ref<Engine::SceneObject> model_suite_left, model_suite_right;  // end walls; the right one moves outwards
    Engine::Ref<Engine::SceneObject> motelBuySign;
    Engine::Ref<Trekmont::Door> officeDoor;                            // locked until the motel is bought
    std::vector<Engine::Ref<Room>> modelSuiteList;                     // in building order
    std::vector<Engine::Ref<Engine::SceneObject>> motelRoomSaleSigns;  // one for each room
    float roomWidth = 0;
    /// Rooms, money or staff changed: anything that the screens show.
    Engine::Event<> OnChanged;

    MotelData& Data() { return *motelData; }
    /// The first kind if the ID is unknown.
    const Customers& GetCustomer(int ID) const;

    void PurhaseMotel();
    void PurchaseNewMotelRoom();
    /// Begins a day. The rooms get dirty first, while their guests are still there.
    void ShopsOpen();
    void RefreshMotels();
    void OnGameLoad();

    void OnWake() override;
    void OnEnable() override;
    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override { return {motelData}; }

private:
    int CalculateInvoice() const;

    std::shared_ptr<MotelData> motelData = std::make_shared<MotelData>();
};

}  // namespace Hollwick::Motel
