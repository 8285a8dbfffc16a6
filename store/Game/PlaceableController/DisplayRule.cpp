/*
 * Holds the rules by which each kind of display takes, shows and records products. Of picks the
 * rule; SlotFor names the slot for a product or refuses it, Arrive starts the visible movement,
 * Show sets the final look, and Changed brings labels, piles and body records in line with the
 * slot's list. The rules have no fields: all state is in the slots and products. Movements run on
 * as sequences after Arrive has returned, so they check again that the slot still holds the
 * product.
 */
#include "store/Game/PlaceableController/DisplayRule.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Opener/Openable.h"
#include "store/Game/PlaceableController/PileAimCollider.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/PlaceableController/StoredGoods.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ShoesController.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {
namespace {

using Data::Products::ProductData;
using Engine::Ease;
using Engine::Ref;
using Engine::Seconds;
using Engine::Sequence;
using Engine::Tween;
using Engine::Vec3;

bool IsHat(const ProductData& product) { return product.productsLocation == ProductsLocation::Hat; }

void Label(const PlaceableInteractInfo& slot, const ProductsInfo& product) {
    if (slot.signController) slot.signController->SetSign(product);
}

/// Across the rail, as there are hangers and posts along it; first to the front, as there may be a wall behind.
Sequence Swing(Ref<Engine::SceneObject> hanger, Ref<ProductsInfo> product) {
    // Turns false once the garment is gone or has another parent. The inner loop then ends at once
    // for each angle that is left, without waiting a frame, and the sequence runs straight to the
    // reset at its end.
    const auto isHung = [&] { return product && product->Owner().Parent() == hanger.Get(); };
    co_await Seconds(0.2f);
    using Engine::Random;
    // The sides alternate and the swings get smaller until the hanger rests at 0. At two steps per
    // second each angle takes about half a second, so the seven take about 3.5 seconds.
    const float angles[] = {static_cast<float>(Random::Range(20, 40)),
                            static_cast<float>(Random::Range(-20, -10)),
                            static_cast<float>(Random::Range(6, 11)),
                            -5,
                            2,
                            -1,
                            0};
    constexpr float StepsPerSecond = 2;
    for (const float angle : angles) {
        // Each swing starts from where the hanger really is, because the one before may stop just
        // short of its target. With frames of 0.03 seconds, t grows by 0.06, and the last value
        // drawn is 0.96.
        const auto start = hanger->LocalRotation();
        auto euler = hanger->LocalEuler();
        euler.x = -angle;
        const auto target = Engine::FromEuler(euler);
        for (float t = 0; t < 1 && isHung(); t += StepsPerSecond * Engine::Time::Delta()) {
            // The weight eases in and out, as a pendulum slows at its turning points: t = 0.25
            // gives about 0.16, and t = 0.5 gives 0.5.
            hanger->SetLocalRotation(glm::slerp(start, target, t * t * (3 - 2 * t)));
            co_await Engine::NextFrame();
        }
    }
    auto euler = hanger->LocalEuler();
    euler.x = 0;  // also for the next garment, if this one was taken off meanwhile
    hanger->SetLocalEuler(euler);
}

Sequence Settle(Ref<PlaceableInteractInfo> slot, Ref<ProductsInfo> product, float delay) {
    co_await Seconds(delay);
    // The product may have been taken away or destroyed during the delay.
    if (!product || !slot->Holds(*product)) co_return;
    auto& object = product->Owner();
    Tween::MoveLocal(object, Vec3(0), 0.3f).SetEase(Ease::Linear).SetId(product->InstanceId());
    object.SetLocalEuler(Vec3(0));
    const auto& display = *slot->placeableAreaController;
    // Several rules share this function, so it asks the display for its own rule to get the right
    // look.
    display.Rule().Show(*slot, *product);
    // It is the parent that swings, not the garment. So the swing, which begins after 0.2 seconds,
    // does not disturb the garment's own movement, which lasts 0.3.
    if (display.placeableAreaPropertyData.hasHanger) slot->StartSequence(Swing(object.Parent(), product));
}

/// Piles and rows. The label shows the first product, and stays when all are gone. Shoes stay in their boxes; the
/// lowest pair stands beside its box.
class Shelf : public DisplayRule {
public:
    PlaceableInteractInfo* SlotFor(const ProductData& product, PlaceableInteractInfo& aimed) const override {
        // A hat is refused only by a slot with a pose; everything else goes where the player aims.
        return IsHat(product) && aimed.hasPose ? nullptr : &aimed;
    }
    void Arrive(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        if (product.shoesController) product.shoesController->ShoesMoveToShoesShelf(slot);
        else slot.StartSequence(Settle(slot, product, 0.1f));
    }
    void Show(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        if (product.shoesController) {
            // The place in the pile, counted from 0 at the first product: the third pair gets 2.
            const auto above = std::ranges::find(slot.ProductsInfoList(), &product) - slot.ProductsInfoList().begin();
            return product.shoesController->LoadShoesToShoesShelf(static_cast<int>(above));
        }
        slot.ProductsSetBlendShape(product);
        product.ShowPacket(false);
    }
    void Changed(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        // True only when the first product has just come. If one of two is taken away, the size is
        // 1 as well, but the slot no longer holds the product that is passed in.
        if (slot.ProductsInfoList().size() == 1 && slot.Holds(product)) {
            Label(slot, product);
            // The first product's height sets the spacing of the whole pile. Slots with a pose are
            // left out, except for hats.
            if (!slot.hasPose || IsHat(product.Product())) slot.Stack(product.Product().height);
        }
        // Follows each change, as the pile also shrinks when something is taken.
        if (auto* reach = slot.Owner().Get<PileAimCollider>()) reach->Fit(slot);
    }
    void Offer(VelmoraController& shop, PlaceableInteractInfo& slot, bool value) const override {
        // Removal does not ask whether the slot is active, so one that was switched off after it
        // was added can still be taken out.
        if (!value) shop.RemovePlaceableArea(slot);
        else if (slot.Owner().IsActive()) shop.AddPlaceableArea(slot);
    }
};

// Takes nothing but hats, which settle after a shorter wait. Labels, piles and offers to the shop
// work as on any Shelf.
class HatShelf : public Shelf {
public:
    PlaceableInteractInfo* SlotFor(const ProductData& product, PlaceableInteractInfo& aimed) const override {
        return IsHat(product) ? &aimed : nullptr;
    }
    void Arrive(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        slot.StartSequence(Settle(slot, product, 0.01f));
    }
    void Show(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        if (slot.ProductsInfoList().front() == &product) slot.ProductsSetBlendShape(product);  // the others lie on it
        product.ShowPacket(false);
    }
};

// Takes nothing but shoes and moves them as Shelf does. Its Changed only sets the label: there is
// no stacking and no fitting of the aim collider.
class ShoeShelf : public Shelf {
public:
    PlaceableInteractInfo* SlotFor(const ProductData& product, PlaceableInteractInfo& aimed) const override {
        return product.productsLocation == ProductsLocation::Shoes ? &aimed : nullptr;
    }
    void Changed(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        if (slot.ProductsInfoList().size() == 1 && slot.Holds(product)) Label(slot, product);
    }
};

/// Each product goes to its part of the body; a dress covers the upper and the lower one.
class Mannequin : public DisplayRule {
public:
    PlaceableInteractInfo* SlotFor(const ProductData& product, PlaceableInteractInfo& aimed) const override {
        // The aimed slot only tells which mannequin is meant. Its controller chooses the slot by
        // the product, or gives none.
        return aimed.placeableAreaController->MannequinChecker(product);
    }
    void Arrive(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        if (product.shoesController) product.shoesController->ShoesMoveToShoesMannequin(slot);
        else slot.StartSequence(Settle(slot, product, 0.1f));
    }
    void Show(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        // Unlike on a shelf, shoes do not stop here: they also go through the blend shape and lose
        // their packet.
        if (product.shoesController) product.shoesController->LoadShoesToMannequin();
        slot.ProductsSetBlendShape(product);
        product.ShowPacket(false);
    }
    void Changed(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        const bool isWorn = slot.Holds(product);
        const auto& body = *slot.placeableAreaController;
        // Full-body products are asked about first, as they have a record of their own. Taking off
        // a dress passes null here; taking off a shirt ends in TakeSpecialProducts.
        if (product.IsWornOn(ProductsLocation::FullBody)) body.UpdateFullBodyInfo(slot, isWorn ? &product : nullptr);
        else if (isWorn) body.UpdateSpecialBodyInfo(slot);
        else body.TakeSpecialProducts(slot);
    }
    void Offer(VelmoraController& shop, PlaceableInteractInfo& slot, bool value) const override {
        value ? shop.AddMannequinPlaceableArea(slot) : shop.RemoveMannequinPlaceableArea(slot);
    }
    bool IsBody() const override { return true; }
};

// Takes every kind of product. A product first moves in visibly, then Show hands it over to the
// box and refreshes the stored goods.
class StorageBox : public DisplayRule {
public:
    PlaceableInteractInfo* SlotFor(const ProductData&, PlaceableInteractInfo& aimed) const override { return &aimed; }
    void Arrive(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        // The lid has to open before the movement starts, or the product would pass through it.
        OpenLid(slot);
        const auto* box = slot.placeableAreaController->Owner().Get<Carryable>();
        // A box without a Carryable counts as standing, so its products sink in.
        slot.StartSequence(box && box->IsCurrentlyMoving() ? JumpIn(slot, product) : SinkIn(slot, product));
    }
    void Show(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        auto& object = product.Owner();
        // The parent stays the same; only the place changes. Position and rotation are set after
        // this call, so that they hold whatever it does to them.
        product.MoveTo(ProductPlace::StorageBox, object.Parent());
        object.SetLocalPosition(Vec3(0));
        object.SetLocalEuler(Vec3(0));
        if (slot.storedGoods) slot.storedGoods->Show(slot.ProductsInfoList());
    }
    void Changed(PlaceableInteractInfo& slot, ProductsInfo& product) const override {
        // Unlike on a shelf, the label follows each change, whether the product came or went.
        Label(slot, product);
        if (slot.storedGoods) slot.storedGoods->Show(slot.ProductsInfoList());
        // Only for taking out. Arrive opens the lid for products that come in, so one that is put
        // in without Arrive leaves it shut.
        if (!slot.Holds(product)) OpenLid(slot);
    }
    void Offer(VelmoraController& shop, PlaceableInteractInfo& slot, bool value) const override {
        if (!value) shop.RemoveStorageBoxPlaceableArea(slot);
        else if (slot.Owner().IsActive()) shop.AddStorageBoxPlaceableArea(slot);
    }
    bool IsBox() const override { return true; }

private:
    /// If the box has one.
    static void OpenLid(const PlaceableInteractInfo& slot) {
        auto* lid = slot.placeableAreaController->Owner().Get<Openable>();
        if (lid && !lid->IsOpened()) lid->Open();
    }
    Sequence SinkIn(Ref<PlaceableInteractInfo> slot, Ref<ProductsInfo> product) const {
        co_await Seconds(0.1f);
        if (!product || !slot->Holds(*product)) co_return;
        constexpr float Duration = 0.3f;
        auto& object = product->Owner();
        Tween::MoveLocal(object, Vec3(0), Duration).SetEase(Ease::Linear).SetId(product->InstanceId());
        Tween::RotateLocal(object, Engine::NoRotation, Duration).SetId(product->InstanceId());
        // Waits as long as both tweens run, so the product is stowed about 0.4 seconds after its
        // arrival: 0.1 of delay and 0.3 of movement.
        co_await StowAway(slot, product, Duration);
    }
    /// From the floor or a shelf into the box that the player holds.
    Sequence JumpIn(Ref<PlaceableInteractInfo> slot, Ref<ProductsInfo> product) const {
        co_await Seconds(0.01f);
        if (!product || !slot->Holds(*product)) co_return;
        constexpr float Duration = 0.4f;
        auto& object = product->Owner();
        Tween::JumpLocal(object, Vec3(0), 0.6f, 1, Duration).SetEase(Ease::BackOut).SetId(product->InstanceId());
        Tween::RotateLocal(object, Engine::NoRotation, Duration).SetEase(Ease::BackOut).SetId(product->InstanceId());
        co_await StowAway(slot, product, Duration / 2);  // then it is below the rim
    }
    /// Waits while the box is a hologram: the copy left in it would keep the hologram's look for good.
    Sequence StowAway(Ref<PlaceableInteractInfo> slot, Ref<ProductsInfo> product, float delay) const {
        co_await Seconds(delay);
        if (slot->IsBeingMoved()) co_await Engine::While([slot] { return slot->IsBeingMoved(); });
        // Asked once more, because the product may have left during the delay or while the box was
        // being moved.
        if (product && slot->Holds(*product)) Show(*slot, *product);
    }
};

}  // namespace

const DisplayRule& DisplayRule::Of(PlaceableType kind) {
    // One shared object per rule, made on the first call and kept until the program ends, so
    // callers may hold on to the reference.
    static const Shelf shelf;
    static const HatShelf hatShelf;
    static const ShoeShelf shoeShelf;
    static const Mannequin mannequin;
    static const StorageBox storageBox;
    static const DisplayRule none;
    // A kind can combine several flags, so the order of these tests decides: Mannequin together
    // with Shelf gives the mannequin's rule.
    if (HasAny(kind, PlaceableType::Mannequin)) return mannequin;
    if (HasAny(kind, PlaceableType::StorageBox)) return storageBox;
    if (HasAny(kind, PlaceableType::Shelf)) return shelf;
    if (HasAny(kind, PlaceableType::Shoes)) return shoeShelf;
    return HasAny(kind, PlaceableType::Hat) ? hatShelf : none;
}

// The base class takes nothing.
PlaceableInteractInfo* DisplayRule::SlotFor(const ProductData&, PlaceableInteractInfo&) const { return nullptr; }
// These are empty rather than pure virtual, so that the base class itself can serve as the rule
// for kinds that match no flag.
void DisplayRule::Arrive(PlaceableInteractInfo&, ProductsInfo&) const {}
void DisplayRule::Show(PlaceableInteractInfo&, ProductsInfo&) const {}
void DisplayRule::Changed(PlaceableInteractInfo&, ProductsInfo&) const {}
void DisplayRule::Offer(VelmoraController&, PlaceableInteractInfo&, bool) const {}

}  // namespace Velmora::Game
