/*
 * Runs a register from queue to payment. Customers take points and move up as places free; the one
 * at the head has his goods laid below `itemDropStartPoint`, and the children of that object are
 * the order from then on. Scanning changes a product's place to Bag but leaves it among them, so
 * counts, saving and the check for an open order all read the same children until payment clears
 * them. Changes to the queue end in UpdateOffers, which decides what the register offers the
 * player. A hired cashier is known by an id, from which his figure and daily wage are looked up.
 */
#include "store/Game/Office/Cashier/CashierController.h"

#include <algorithm>
#include <functional>
#include <ranges>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Cashier/CashierEvents.h"
#include "store/Game/Office/Cashier/CashierInteract.h"
#include "store/Game/Office/Cashier/CashierWorker.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"

namespace Velmora::Game {

using Managers::WorkersManager;
using Trekmont::Player;
using Tutorial::PlayerTutorialActionType;
using Tutorial::TutorialEvents;

namespace {

bool IsUnscanned(const ProductsInfo* item) { return item->Place() != ProductPlace::Bag; }

/// Its id in saved games.
Engine::Bytes IdOf(const ProductsInfo* item) {
    const auto* saved = item->Owner().Get<Trekmont::SaveableObject>();
    return saved ? saved->GetGuid().ToBytes() : Engine::Bytes();
}

}  // namespace

void CashierController::OnWake() {
    cashierInteract = Owner().Get<CashierInteract>();
    placeable = Owner().Get<Placeable>();
}

void CashierController::OnEnable() {
    WhileEnabled(UI::DailyReportEvents::OnDailyReportClose, [this] {
        auto* player = Player::LocalPlayer();
        if (HasPlayer && player && player->CashierPlayer()) player->CashierPlayer()->PlayerExitOnCashier();
        AfterReal(1, [this] { BeginDay(); });
    });
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::OnNextDayStarted, [this] { todayIsFree = false; });
    // A customer may have come to the register before the tutorial asked the player to wait for one.
    WhileEnabled(TutorialEvents::OnTutorialCompleted, [this](auto&&...) {
        After(0, [this] {
            if (HasItemInCashier()) TellTutorial();
        });
    });
}

void CashierController::BeginDay() {
    // Has to be cleared first, or the next line would take the wage for already added.
    addedDailySalaryPrice = false;
    AddDailySalaryPrice();
    CloseBag();
    UpdateOffers();
}

// --- the queue ----------------------------------------------------------------------------------------------------

void CashierController::SetupPoints() {
    auto& points = customersPointHolder.customerPoints;
    points.clear();
    for (std::size_t i = 0; i < customerStopPointsParent->ChildCount(); ++i) {
        auto& point = points.emplace_back();
        // MoveUp compares these indices: 0 is the head, and a higher one is further back. So the
        // children have to stand in queue order.
        point.index = static_cast<int>(i);
        point.pointTransform = customerStopPointsParent->Child(i);
    }
}

void CashierController::Join(CustomerShop& customer, CashierCustomerPoint& point) {
    customersPointHolder.Take(point, customer);
    UpdateOffers();
}

void CashierController::Leave(const CustomerShop& customer) {
    if (customersPointHolder.Free(customer)) MoveUp();
}

const Engine::SceneObject* CashierController::PlaceOf(const CustomerShop& customer) {
    const auto* point = customersPointHolder.PointOf(customer);
    return point ? point->pointTransform.Get() : nullptr;
}

bool CashierController::IsHeadClear() const {
    constexpr float Aside = 0.95f;
    const auto& head = customersPointHolder.customerPoints.front().pointTransform;
    // Keeps the head closed until the last customer has moved off: at a distance of 0.9 from the
    // point it is still blocked, at 1.0 it is clear, and with no such customer it is clear at
    // once.
    return !lastAtHead || glm::distance(lastAtHead->Owner().Position(), head->Position()) > Aside;
}

void CashierController::MoveUp() {
    auto& queue = customersPointHolder;
    for (auto& point : queue.customerPoints) {
        auto* free = queue.GetEmptyPoint();
        if (!point.customer || !free || free->index > point.index) continue;
        // A copy, since Take gives up his old place while he is still needed below. In a queue of
        // three with place 0 free, the customer at 1 goes to 0, which frees 1 for the one at 2.
        const auto customer = point.customer;
        queue.Take(*free, *customer);
        customer->SetNewMoveTarget(CustomerWalkStatus::MoveNextCashierPoint);
    }
    UpdateOffers();
}

void CashierController::UpdateOffers() const {
    if (!cashierInteract) return;
    cashierInteract->OfferMove(!HasCustomer());
    // While a cashier has an order to serve, the player can't step in. Without a cashier, the
    // setting made by PlayerEnterCashier or DismissalWorker stays.
    if (hasWorker) cashierInteract->SetInteractionEnabled(!HasItemInCashier());
}

// --- an order -----------------------------------------------------------------------------------------------------

void CashierController::LayGoods(const CustomerCartHolder& cart) {
    constexpr float Highest = 0.8f, Behind = 0.35f;
    std::vector<ProductsInfo*> goods;
    for (const auto& entry : cart.cart)
        for (const auto& item : entry.productInfoList)
            if (item) goods.push_back(item.Get());
    const auto bearsMore = [](const auto* item) { return !item->IsWornOn(ProductsLocation::Hat); };
    // Hats go to the end and so on top of the pile; the rest keeps its cart order.
    std::ranges::stable_partition(goods, bearsMore);
    float height = 0, depth = 0, below = 0;
    for (auto* item : goods) {
        const float own = item->Product().height;
        // Each step is the larger of two neighbours' heights. Goods of 0.2, 0.1 and 0.3 lie at
        // 0.2, 0.4 and 0.7; another of 0.1 would come to 1.0, which is over the limit, and starts
        // the second pile at height 0.
        height += std::max(own, std::exchange(below, own));  // if they overlapped, they might change places
        if (height >= Highest) {
            height = 0;
            depth = Behind;
        }
        // Comes before the position, which is relative to the new parent.
        item->MoveTo(HasPlayer ? ProductPlace::PlayersCounter : ProductPlace::Counter, itemDropStartPoint.Get());
        item->Owner().SetLocalPosition({0, height, depth});
        item->Owner().SetLocalRotation(Engine::NoRotation);
    }
    ContinueOrder();
    ItemsAddedCashier();
}

void CashierController::ContinueOrder() {
    const auto goods = CounterProducts();
    const auto order = std::exchange(savedOrder, {});
    for (const auto& saved : order | std::views::reverse) {  // from the top down, in the order of scanning
        const auto& piece = saved.As<Engine::ValueList>();
        const auto found = std::ranges::find(goods, piece.at(0).As<Engine::Bytes>(), IdOf);
        if (found == goods.end()) continue;
        auto& item = **found;
        if (!piece.at(2).As<bool>()) {
            item.Owner().SetLocalPosition(piece.at(1).As<Engine::Vec3>());
            continue;
        }
        // Does the same as Scan without the basket: the product is hidden at once, and the event
        // reports its price again.
        item.MoveTo(ProductPlace::Bag, item.Owner().Parent());
        item.Owner().SetActive(false);
        OnModelScanned(item.Product(), item.CurrentPlayerSellPrice);
    }
    // If all was scanned before saving, no further scan will come to report it. A new order still
    // has unscanned goods and fails this test.
    if (HasPlayer && HasItemInCashier() && ItemCountInCasiher() == 0) CashierEvents::ReadyToCompleteTheOrder();
}

void CashierController::ItemsAddedCashier() {
    UpdateOffers();
    OnItemAdded();
    if (shoppingBagParent) shoppingBagParent->SetActive(true);
    TellTutorial();
}

void CashierController::TellTutorial() const {
    TutorialEvents::QuestTriggerEvent(PlayerTutorialActionType::CustomerCameToTheCashRegister);
    // A cashier counts as well, so that the player isn't asked to sit down.
    if (HasPlayer || hasWorker) TutorialEvents::QuestTriggerEvent(PlayerTutorialActionType::PlayerSitToCashRegister);
}

std::vector<ProductsInfo*> CashierController::CounterProducts() const {
    std::vector<ProductsInfo*> products;
    for (std::size_t i = 0; i < itemDropStartPoint->ChildCount(); ++i) {
        if (auto* product = itemDropStartPoint->Child(i).Get<ProductsInfo>()) products.push_back(product);
    }
    return products;
}

int CashierController::ItemCountInCasiher() const {
    const auto goods = CounterProducts();
    return static_cast<int>(std::ranges::count_if(goods, IsUnscanned));
}

ProductsInfo* CashierController::NextToScan() const {
    auto goods = CounterProducts();
    std::erase_if(goods, std::not_fn(IsUnscanned));
    // LayGoods adds children from the bottom up, so the last one left lies on top.
    return goods.empty() ? nullptr : goods.back();
}

void CashierController::Scan(ProductsInfo& product) {
    // The product is moved first, so that listeners to the event already find one item less in
    // ItemCountInCasiher.
    MoveProductToShoppingBagPoint(product);
    OnModelScanned(product.Product(), product.CurrentPlayerSellPrice);
}

void CashierController::MoveProductToShoppingBagPoint(ProductsInfo& product) {
    // Keeping the parent leaves it in CounterProducts, so HasItemInCashier holds until the
    // customer has paid.
    product.MoveTo(ProductPlace::Bag, product.Owner().Parent());
    if (metalBasket) metalBasket->TakeIn(product, *shoppingBagProductEnterPoint);
}

void CashierController::TakeMoneyFromCustomer() {
    const Engine::Ref<CustomerShop> customer = customersPointHolder.Head();
    if (!customer) return;  // the end of the day sent everybody home
    OnCustomerExit();
    customersPointHolder.Free(*customer);
    customer->TakeCartMoney();
    lastAtHead = customer;
    const auto& hisBag = customer->Hands().metalBasket;
    if (metalBasket && hisBag) hisBag->ComeFrom(metalBasket->Owner());

    for (auto* sold : CounterProducts()) {
        // Takes it out of CounterProducts at once, so that MoveUp finds the counter empty whenever
        // Destroy takes effect.
        sold->Owner().SetParent(nullptr);
        sold->Owner().SetActive(false);
        sold->Owner().Destroy();
    }
    if (shoppingBagParent) shoppingBagParent->SetActive(false);
    MoveUp();
}

void CashierController::CancelOrder() {
    // He keeps his place in the queue until Leave; this is for IsHeadClear, which then waits for
    // him to step aside.
    lastAtHead = customersPointHolder.Head();
    OnCustomerExit();
    CloseBag();
}

void CashierController::CloseBag() {
    if (shoppingBagParent) shoppingBagParent->SetActive(false);
    if (metalBasket) metalBasket->Close();
}

// --- staff --------------------------------------------------------------------------------------------------------

void CashierController::PlayerEnterCashier() {
    auto* player = Player::LocalPlayer();
    if (!player || !player->CashierPlayer()) return;
    // Decides from now on whether LayGoods uses the player's counter, so it is set only once both
    // checks have passed.
    HasPlayer = true;
    player->characterMotor->Teleport(playerPoint->Position());
    player->CashierPlayer()->PlayerEnteredCashier(*this);
    if (cashierInteract) cashierInteract->SetInteractionEnabled(false);
    TutorialEvents::QuestTriggerEvent(PlayerTutorialActionType::PlayerSitToCashRegister);
}

void CashierController::SetHasWorker(bool value) {
    constexpr const char* CashierServes = "CashierServes";
    hasWorker = value;
    if (placeable) placeable->SetDisableCarryButtonOnPlaceableStart(*this, value, CashierServes);
    if (!cashierInteract) return;
    cashierInteract->OfferSeat(!value);
    cashierInteract->SetDescriptionText(value ? Engine::Wording("VelmoraGeneralTable", CashierServes)
                                              : Engine::Wording());
}

void CashierController::SpawnCashierAiOnBuy(const Data::WorkerData& workerData, bool isTodayFree) {
    if (hasWorker) return;
    SetHasWorker(true);
    // Set along with the id before SpawnCashierAI, which needs both: the id finds the worker, and
    // a free day adds no wage. A day already free stays free.
    todayIsFree |= isTodayFree;
    workerScriptableObjectSpecialId = workerData.specialId;
    SpawnCashierAI();
}

const Data::WorkerData* CashierController::HiredWorker() const {
    const auto* catalogue = ContainerManager::Instance.Get();
    if (!hasWorker || !catalogue || !catalogue->baseCashierWorkerData) return nullptr;
    const auto& all = *catalogue->baseCashierWorkerData;
    const auto* entry = all.GetWorkerScriptableObjectBySpecialId(workerScriptableObjectSpecialId);
    return entry ? &entry->workerData : nullptr;
}

void CashierController::SpawnCashierAI() {
    AddDailySalaryPrice();
    const auto* hired = HiredWorker();
    if (!hired || !hired->workerPrefab) return;
    auto& figure = hired->workerPrefab->Make(&Owner());
    figure.SetLocalPosition(workerPoint->LocalPosition());
    figure.SetLocalEuler({0, workerPoint->LocalEuler().y, 0});
    currentWorker = figure;
    if (auto* worker = figure.Get<CashierWorker>()) worker->EnteredCashier(*this);
    // Counted only once there is a figure; DismissalWorker likewise counts down only if it had
    // one.
    if (auto* staff = WorkersManager::Instance()) ++staff->workerCount;
}

void CashierController::AddDailySalaryPrice() {
    const auto* hired = HiredWorker();
    auto* staff = WorkersManager::Instance();
    // The flag comes last, so that only a wage that is really added sets it. With a salary of 50,
    // the first call of the day adds 50 and a second one nothing, while a free day leaves the flag
    // unset.
    if (!hired || !staff || todayIsFree || std::exchange(addedDailySalaryPrice, true)) return;
    staff->TodayTotalSalaryPrice_allworkers += hired->dailySalary;
}

void CashierController::DismissalWorker() {
    if (!hasWorker) return;
    SetHasWorker(false);
    if (cashierInteract) cashierInteract->SetInteractionEnabled(true);  // the player can finish the order
    workerScriptableObjectSpecialId.clear();
    if (!currentWorker) return;
    currentWorker->SetActive(false);  // stops what it was doing
    currentWorker->Destroy();
    currentWorker = nullptr;
    if (auto* staff = WorkersManager::Instance()) --staff->workerCount;
}

// --- saving -------------------------------------------------------------------------------------------------------

Engine::ValueList CashierController::SaveMembers() {
    // An order still waiting for its customer is saved again, or saving soon after a load would
    // lose it.
    auto order = savedOrder;
    for (const auto* item : CounterProducts())
        order.push_back(Engine::ValueList{IdOf(item), item->Owner().LocalPosition(), !IsUnscanned(item)});
    // LoadMembers reads these by position, so new values belong at the end.
    return {hasWorker, workerScriptableObjectSpecialId, cashierID, todayIsFree, HasPlayer, order};
}

void CashierController::LoadMembers(const Engine::ValueList& members) {
    SetHasWorker(members.at(0).As<bool>());
    if (members.at(1).Is<std::string>()) workerScriptableObjectSpecialId = members[1].As<std::string>();
    // A shorter list leaves the remaining members as they are.
    if (members.size() > 2) cashierID = members[2].As<int>();
    if (members.size() > 3) todayIsFree = members[3].As<bool>();
    if (members.size() > 4) wasPlayersSeat = members[4].As<bool>();
    if (members.size() > 5) savedOrder = members[5].As<Engine::ValueList>();
    // Comes last, as it needs the id and `todayIsFree` read above.
    if (hasWorker) SpawnCashierAI();
}

void CashierController::Resume(Trekmont::LoadStep step) {
    // Loading only remembers the seat; it is taken once, at the step for people.
    if (step == Trekmont::LoadStep::People && std::exchange(wasPlayersSeat, false)) PlayerEnterCashier();
}

}  // namespace Velmora::Game
