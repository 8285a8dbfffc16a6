/*
 * Adds the shopkeeper's longer jobs to the computer tests: paying bills, hiring, placing
 * furniture, filling displays and noting sales. Beside each action in the game it keeps accounts
 * of its own in money, goods, staff and orders, and SpendMoney compares the balance after each
 * purchase. Sales are booked by NoteOrders, which has to run regularly while customers pay, so
 * Pass is the way to let time go by during trade. Furniture jobs run as PickUp, then PutDown, and
 * goods move through DisplayFor, TakeUp and PutOnDisplay.
 */
#pragma once

#include <numeric>

#include "engine/ui/Label.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Widgets.h"
#include "framework/Input/KeyboardEvents.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/UI/Computer/WorkersUI_Template.h"
#include "store/UI/Shop/ItemShopCartUI.h"
#include "tests/game/ComputerPlayTest.h"

namespace Velmora::Game {

/// What a careful shopkeeper can do, at a person's pace. He keeps his own accounts.
class ShopkeeperPlayTest : public ComputerPlayTest {
protected:
    using FurnitureData = Data::Furnitures::FurnitureData;
    using ProductData = Data::Products::ProductData;
    using Scenes = Engine::Scenes;
    using Vec3 = Engine::Vec3;
    using Keys = Trekmont::KeyboardEvents;

    static constexpr float Frame = 0.1f;
    // Seconds that a person needs.
    static constexpr float ToMoveAPiece = 0.6f, ToScan = 0.8f, ToTakeMoney = 1.5f, ToOrderOneThing = 3;

    // --- money ------------------------------------------------------------------------------------------------------
    double money = 0;
    // The stock by his own accounts. NoteOrders takes sold pieces off and drops a product at 0, so
    // that the map can equal one counted in the scene.
    Stock goods;
    std::string bought;  // today

    // Call it after the purchase was made in the game: it lowers his own balance, lets the time
    // for an order pass and then expects the game to show the same sum.
    void SpendMoney(double price) {
        money -= price;
        Play(ToOrderOneThing, Frame);
        EXPECT_NEAR(Profile().money, money, 0.01);
    }
    // The conditional covers the whole right side: "room" and then "shelf" give "room, shelf".
    void Note(const std::string& what) { bought += bought.empty() ? what : ", " + what; }
    void Invest(double price, const std::string& what) {
        SpendMoney(price);
        Note(what);
    }

    // --- at the computer --------------------------------------------------------------------------------------------
    void PayBills() {
        auto& bills = *RentInvoices::RentInvoicesManager::Instance();
        for (const char* tab : {"Rents", "Invoices"}) {
            const auto& due =
                tab == std::string_view("Rents") ? bills.CurrentRentPaymentList() : bills.CurrentInvoicePaymentList();
            if (due.empty()) continue;
            Open("Bills", tab);
            // Reads the list again after each payment, and stops when it is empty or the next bill
            // costs more than he has. That bill stays due.
            while (!due.empty() && money >= due.front()->paymentPrice) {
                // Copied before the press, since the front of the list may be another bill
                // afterwards.
                const int price = due.front()->paymentPrice;
                Press("use");
                SpendMoney(price);
                rent += price;
            }
        }
    }
    double rent = 0;  // paid today, with electricity

    struct Employee {
        double salary;  // a day
        bool isPaid;    // for today
    };
    std::vector<Employee> staff;

    /// Hires the first worker on that page if `isWorth` accepts the salary.
    template <class Judge>
    void HireFrom(const char* tab, Judge isWorth) {
        Open("Staff", tab);
        // Cashiers cost nothing when hired and are still owed today's wage, which PayWages takes
        // in the evening. The others are paid for today at once.
        const bool isPaidAtOnce = tab != std::string_view("Cashiers");
        for (auto* card : Scenes::FindAll<Computer::UI::WorkersUI_Template>()) {
            const auto& button = *card->hireButton;
            if (!button.Owner().IsActive() || !button.IsInteractable()) continue;
            // Drops the sign before the number: "$80" gives 80.
            const double salary = std::stod(card->salaryText->Text().substr(1));
            // The first card with a usable button decides. If its salary is refused, later cards
            // aren't tried.
            if (!isWorth(salary)) return;
            ASSERT_TRUE(Engine::Pointing::Click(button.Owner()));
            Frames(2);
            staff.push_back({salary, isPaidAtOnce});
            // Even at a price of 0 this checks the balance and notes the name.
            return Invest(isPaidAtOnce ? salary : 0, card->nameText->Text());
        }
    }
    // The wages of a full day, including those already paid for today.
    double Wages() const {
        return std::accumulate(staff.begin(), staff.end(), 0.0,
                               [](double sum, const auto& one) { return sum + one.salary; });
    }
    /// Pays what is still owed for today.
    void PayWages() {
        // The exchange also clears the mark for tomorrow: a stocker hired and paid this morning
        // costs nothing tonight, but his salary on the next evening.
        for (auto& one : staff)
            if (!std::exchange(one.isPaid, false)) money -= one.salary;
    }

    void GetUp() {
        if (IsShown("desktop")) Press("desktop");
        Press("back to the store");
        Play(1, Frame);
    }

    // --- furniture --------------------------------------------------------------------------------------------------
    template <class T>
    static std::vector<Engine::Ref<T>> Refs(const std::vector<T*>& all) {
        // Engine references can be tested before use, which loops need when objects in their list
        // may be destroyed on the way.
        return {all.begin(), all.end()};
    }
    void Look(Vec3 at, Vec3 from) {
        LookAt(at, from);
        Play(0.5f, Frame);
    }
    void PickUp(Engine::SceneObject& object) {
        Look(object.Position() + Engine::Up * 0.3f, object.Position() + Vec3(0, 0, -1.1f));
        object.Get<Carryable>()->Carry(Me());
        Play(0.5f, Frame);
    }
    /// Puts down what he holds as a hologram, with its front towards himself, as soon as nobody walks there. False when
    /// it doesn't fit.
    bool PutDown(Vec3 place, Vec3 from) {
        constexpr int Patience = 40;
        // One try takes at least 2 seconds, so he waits for 80 seconds or more before he gives up.
        for (int i = 0; i < Patience; ++i) {
            Look(place, from);
            Keys::PlaceablePlaceButtonClickEvent();
            Play(0.5f, Frame);
            // The normal mode is back once the piece has been put down. In another mode he still
            // holds it and tries again.
            if (Mode() == Inputs::PlayerActionType::Normal) return true;
            Play(1, Frame);
        }
        return false;
    }

    // --- goods ------------------------------------------------------------------------------------------------------
    /// A display with the same product, else an empty one as long as less than two packs of it are on display.
    static PlaceableInteractInfo* DisplayFor(const ProductsInfo& product) {
        const auto& kind = product.Product();
        PlaceableInteractInfo* empty = nullptr;
        int shown = 0;
        for (const auto& slot : VelmoraController::Instance->placeableInteractList) {
            const auto* top = slot->TopProduct();
            // Counted before the slot can be refused, so that full displays of the same product
            // count too.
            if (top && top->Product().specialId == kind.specialId) shown += slot->PlacedProductsCount();
            if (slot->placeableAreaController->WhyNot(kind, *slot)) continue;
            // A slot that already has the product wins at once over an empty one found earlier.
            if (top) return slot.Get();
            if (!empty) empty = slot.Get();
        }
        // For a product in packs of 6, an empty display is given while 11 are shown, but no longer
        // at 12.
        return shown < 2 * kind.GetMarketBuyCount() ? empty : nullptr;
    }
    static void TakeUp(ProductsInfo& product) {
        // May be null for a piece without a parent; just the cargo box and the hanger use it.
        auto* parent = product.Owner().Parent();
        switch (product.Place()) {
            case ProductPlace::CargoBox: return parent->Get<Cargo::ProductCargoBox>()->OnInteract(Me());
            case ProductPlace::Hanger: return parent->Get<FittingRoomAsk>()->OnInteract(Me());
            case ProductPlace::StorageBox: {
                auto& box = *product.placeableInteractInfo->Owner().Get<PlaceableInteract>();
                // The handlers are called directly, without aiming, so the hover that comes before
                // a real click is made here.
                box.OnHoverStart(Me());
                return box.OnInteractSecondButton(Me());
            }
            default: return product.productInteractable->OnInteract(Me());
        }
    }
    bool PutOnDisplay(ProductsInfo& piece) {
        // Asked before he takes the piece up, so that his hands stay empty when there is no place
        // for it.
        if (!DisplayFor(piece)) return false;
        TakeUp(piece);
        // Asked again, since taking the piece up can change what the slots hold. No game time
        // passes between the two calls.
        auto& slot = *DisplayFor(piece);
        auto& display = *slot.Owner().Get<PlaceableInteract>();
        display.OnHoverStart(Me());
        display.OnInteract(Me());
        Play(ToMoveAPiece, Frame);
        EXPECT_EQ(Hands().CollectedProductsCount(), 0) << slot.placeableAreaController->Owner().name;
        // Any failure in the test so far gives false too, which ends the loops that call this.
        return !HasFailure();
    }
    void FillDisplays() {
        auto pieces = Refs(Scenes::FindAll<ProductsInfo>());
        std::ranges::reverse(pieces);  // boxes are emptied from the top
        // The place is looked up at the piece's turn, as earlier moves may have changed it or
        // destroyed the piece.
        for (const auto& piece : pieces)
            if (piece && IsWithinReach(*piece)) PutOnDisplay(*piece);
        for (const auto* slot : Scenes::FindAll<PlaceableInteractInfo>()) {
            // Goes on until the storage slot is empty or no display takes its top piece.
            bool goesOn = slot->storedGoods != nullptr;
            while (goesOn) goesOn = slot->TopProduct() && PutOnDisplay(*slot->TopProduct());
        }
    }
    // Pieces in storage boxes are missing here because FillDisplays empties those in its second
    // loop.
    static bool IsWithinReach(const ProductsInfo& piece) {
        using enum ProductPlace;
        return piece.Place() == CargoBox || piece.Place() == Hanger || piece.Place() == Floor;
    }

    // --- customers --------------------------------------------------------------------------------------------------
    /// An order on a counter, noted until it is paid.
    struct Order {
        // 0 stands for an empty counter.
        int first = 0;  // the first piece's id
        double total = 0;
        Stock pieces;
    };
    std::map<const CashierController*, Order> orders;
    Stock soldToday;

    void NoteOrders() {
        for (const auto& desk : VelmoraController::Instance->cashierList) {
            const auto pieces = desk->CounterProducts();
            auto& order = orders[desk.Get()];
            const int first = pieces.empty() ? 0 : pieces.front()->Owner().InstanceId();
            // The same first piece means the same order. When it changes, the noted order counts
            // as paid and is booked below. A desk seen for the first time has an empty order,
            // which books nothing.
            if (first == order.first) continue;
            money += order.total;
            for (const auto& [id, count] : order.pieces) {
                soldToday[id] += count;
                // With 5 in stock and 2 sold, 3 remain; at 0 the entry goes.
                if ((goods[id] -= count) == 0) goods.erase(id);
            }
            // The new order is noted once, with the pieces and prices of this moment, so all its
            // pieces should lie on the counter by then.
            order = {first, 0, {}};
            for (const auto* piece : pieces) {
                order.total += piece->CurrentPlayerSellPrice;
                ++order.pieces[piece->Product().specialId];
            }
        }
    }
    /// Time goes by, and he keeps an eye on the shop.
    void Pass(float seconds) {
        Play(seconds, Frame);
        NoteOrders();
    }
    static int Sum(const Stock& stock) {
        return std::accumulate(stock.begin(), stock.end(), 0, [](int sum, auto& one) { return sum + one.second; });
    }
};

}  // namespace Velmora::Game
