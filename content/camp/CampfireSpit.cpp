/*
 * Keeps a row of small models on the spit in step with the items in the fire's slots. OnFrame
 * compares the item ids with those remembered in places, and where one has changed it destroys the
 * old model and has Hang build a new one at the distance given by Along.
 */
#include "content/camp/CampfireSpit.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"

namespace Velmora {

using Engine::MeshRenderer;
using Engine::SceneObject;
using Engine::Vec3;

static constexpr float Apart = 0.42f;

/// From the middle to both sides.
static float Along(int place) {
    // Whole-number division gives 0, 1, 1, 2, 2, so places 0 to 4 hang at 0, -0.42, 0.42, -0.84
    // and 0.84.
    const auto steps = static_cast<float>((place + 1) / 2);
    return Apart * (place % 2 == 0 ? steps : -steps);
}

void CampfireSpit::OnFrame() {
    const auto& slots = m_Fire->ItemContainer()->Slots();  // a loaded game replaces them
    places.resize(slots.size());
    for (std::size_t i = 0; i < slots.size(); ++i) {
        const auto& item = slots[i]->Item();
        // 0 stands for an empty slot, as it does in a new Place, so nothing is built for slots
        // that start empty.
        const int id = item ? item->Id() : 0;
        auto& place = places[i];
        if (place.item == id) continue;
        // Remembered even if Hang then returns null, so an item without a model isn't tried again
        // on each frame.
        place.item = id;
        if (place.shown) place.shown->Destroy();
        place.shown = item ? Hang(item->Info(), Along(static_cast<int>(i))) : nullptr;
    }
}

SceneObject* CampfireSpit::Hang(const Trekmont::InventorySystem::ItemInfo& item, float along) const {
    const auto* look =
        item.m_Pickup ? item.m_Pickup->Prototype().GetInChildren<MeshRenderer>(Engine::Inactive::Include) : nullptr;
    if (!look) return nullptr;
    const auto& bounds = look->mesh->bounds;
    const Vec3 size = bounds.Size();
    // The longest side gets at most 0.9 * 0.42 = 0.378, which leaves a gap to the next thing. A
    // mesh 0.756 long is scaled by 0.5, unless its pickup is smaller still.
    const float scale = std::min(look->Owner().LocalScale().x, 0.9f * Apart / std::max({size.x, size.y, size.z}));

    auto& object = Owner().AddChild(item.m_Name);
    object.SetLayer(Engine::Layers::CounterItem);  // looking at it means the fire
    object.SetLocalScale(scale);
    // Taking off the scaled centre puts the middle of the mesh on the bar, wherever the model has
    // its origin.
    object.SetLocalPosition(Vec3(along, m_Bar, 0) - bounds.Centre() * scale);
    auto& renderer = object.Add<MeshRenderer>();
    renderer.mesh = look->mesh;
    renderer.SetSharedMaterials(look->SharedMaterials());
    renderer.takesOutline = false;
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetSize(size);
    box.SetCentre(bounds.Centre());
    return &object;
}

}  // namespace Velmora
