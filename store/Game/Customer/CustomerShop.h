#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/navigation/Navigation.h"
#include "engine/scene/Component.h"
#include "store/Game/Customer/CustomerBuyItemList.h"
#include "store/Game/Customer/CustomerCartHolder.h"
#include "store/Game/Customer/CustomerGetCashierPointInfo.h"
#include "store/Game/Customer/CustomerGetFittingRoomInfo.h"
#include "store/Game/Customer/CustomerWalkStatus.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Velmora::Game {

class CashierController;
class CustomerSpawnerShop;
struct CashierCustomerPoint;

/// One shopper, from the door to the register and back out.
class CustomerShop : public Engine::Component {
public:
    std::vector<CustomerBuyItemList> BuyModelList;
    CustomerCartHolder customerCart;

    void Setup(Engine::SceneObject* exitPoint, CustomerSpawnerShop* spawner);
    /// Also called by the register, to move the queue up.
    void SetNewMoveTarget(CustomerWalkStatus status);
    /// The register has freed the customer's place and is done with his goods.
    void TakeCartMoney();
    void Destroy();
};

}  // namespace Velmora::Game
