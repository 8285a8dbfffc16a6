/*
 * On each ShopOpens while enabled, Lay looks for colliders within 0.5 of its own position and,
 * finding none, makes a sack there and writes item and count into its pickup.
 */
#include "content/camp/RespawnsAtDawn.h"

#include "content/camp/Items.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/World/WorldEvents.h"

namespace Velmora {

void RespawnsAtDawn::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, this, &RespawnsAtDawn::Lay);
}

void RespawnsAtDawn::Lay() {
    constexpr float Room = 0.5f;
    // All layers but the ground, which would otherwise count as taking the place.
    constexpr auto OnTheGround = Engine::AllLayers & ~Engine::MaskOf(Engine::Layers::Ground);
    const auto place = Owner().Position();
    if (!Engine::Physics::OverlapSphere(place, Room, OnTheGround).empty()) return;
    auto& pickup = *Items::Sack.Make(place, Owner().Rotation()).Get<Trekmont::ItemPickup>();
    pickup.m_Item = Items::IdOf(m_Item);
    pickup.m_ItemCount = m_Count;
}

}  // namespace Velmora
