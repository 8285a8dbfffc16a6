/*
 * Shows a stack of items on the ground as a row of up to three copies of the item's pickup model,
 * or as one backpack if the item has no pickup. OnStart builds the pieces once and listens to the
 * count of the ItemPickup; after that, ShowOnly just switches pieces on and off. Show measures the
 * pickup's prototype, which has to carry a TopplesOver and a BoxCollider.
 */
#include "content/camp/ItemHeap.h"

#include <algorithm>

#include "content/camp/TopplesOver.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"

namespace Velmora {

using Engine::Vec3;

void ItemHeap::OnStart() {
    constexpr int Most = 3;
    auto& pickup = *Owner().Get<Trekmont::ItemPickup>();
    const auto& item = pickup.Item();
    if (!item) return;
    pickup.onCountChanged.Add(this, &ItemHeap::ShowOnly);
    // However it was thrown, a heap doesn't end up on its end, or circle on a bump below one of its corners.
    Owner().Get<Engine::Rigidbody>()->SetConstraints(Engine::FreezeRotation);
    const Vec3 ahead = Owner().Forward();
    // Freezing only keeps the rotation as it is, so the tilt has to be taken out too; the heading
    // stays.
    Owner().SetRotation(Engine::LookRotation({ahead.x, 0, ahead.z}));
    if (const auto& own = item->Info().m_Pickup)
        return Show(own->Prototype(), std::min(item->CurrentStackSize(), Most));
    AddModel(Owner(), "backpack/backpack", {}, 0, Cloth("mustard", "cream")).SetLocalScale(0.55f);
}

void ItemHeap::ShowOnly(int left) {
    // Goes by child index, so the heap should have no children but its pieces. Of 3 pieces, 5 left
    // hides none and 2 left hides the third.
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) Owner().Child(i).SetActive(static_cast<int>(i) < left);
}

/// Side by side, every other one a little ahead.
void ItemHeap::Show(const Engine::SceneObject& one, int count) {
    const auto& model = *one.GetInChildren<Engine::MeshRenderer>(Engine::Inactive::Include);
    const auto& room = *one.Get<Engine::BoxCollider>();
    const Vec3 size = one.Get<TopplesOver>()->size;
    const bool isLongAhead = size.z > size.x;
    const float width = std::min(size.x, size.z);
    const Vec3 beside = width * (isLongAhead ? Engine::Right : Engine::Forward);
    // A thing 0.2 wide and 0.6 long gets steps of 0.2 across and 0.08 along: three lie at -0.2, 0
    // and 0.2, shifted by -0.04, 0.04 and -0.04.
    const Vec3 ahead = count > 1 ? 0.4f * width * (isLongAhead ? Engine::Forward : Engine::Right) : Vec3(0);
    for (int i = 0; i < count; ++i) {
        const float fromMiddle = static_cast<float>(i) - static_cast<float>(count - 1) / 2;
        auto& piece = Owner().AddChild("piece");
        piece.SetLocalPosition(beside * fromMiddle + ahead * (i % 2 ? 0.5f : -0.5f));
        piece.SetLocalEuler({0, fromMiddle * 7, 0});
        piece.SetLocalScale(model.Owner().LocalScale());
        auto& renderer = piece.Add<Engine::MeshRenderer>();
        renderer.mesh = model.mesh;
        renderer.SetSharedMaterials(model.SharedMaterials());
    }
    auto& solid = *Owner().Get<Engine::BoxCollider>();
    // For those three, a box of 0.2 by 0.6 grows to 0.6 by 0.68.
    solid.SetSize(room.Size() + beside * static_cast<float>(count - 1) + ahead);
    // The collider is higher than a thin thing: all the surplus lies above it.
    const float ground = model.mesh->bounds.min.y * model.Owner().LocalScale().y;
    solid.SetCentre({room.Centre().x, ground + room.Size().y / 2, room.Centre().z});
}

}  // namespace Velmora
