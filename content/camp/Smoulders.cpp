/*
 * At the start this reads the durability of the torch in the ItemPickup and, if some is left,
 * hangs a small flame with a flickering light on the model. From then on each frame sets the flame
 * upright again.
 */
#include "content/camp/Smoulders.h"

#include "content/camp/Items.h"
#include "content/camp/Stations.h"
#include "content/furniture/Props.h"
#include "engine/scene/SceneObject.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"

namespace Velmora {

void Smoulders::OnStart() {
    constexpr float Top = 0.34f;
    const auto& torch = Owner().Get<Trekmont::ItemPickup>()->Item();
    const auto* left = torch ? torch->GetProperty(Items::Durability) : nullptr;
    // No item, no such property or nothing left: the flame stays empty, and OnFrame has nothing to
    // turn.
    if (!left || left->Float() <= 0) return;
    auto& look = Owner().Child(0);
    flame = look.AddChild("flame");
    flame->SetLocalPosition({0, Top, 0});
    flame->SetLocalScale(0.5f);
    AddModel(*flame, "torch/torch_flame").Add<Trekmont::DancingFlames>();
    auto& glow = flame->AddChild("glow");
    glow.SetLocalPosition({0, 0.6f, 0});  // above the grass, which would hardly be lit otherwise
    // AddFlicker adds an effect that plays on awake and only then sets its colour and range.
    glow.SetActive(false);                // until it knows how to shine
    AddFlicker(glow, 1.2f, 2);
    glow.SetActive(true);
}

void Smoulders::OnFrame() {
    if (flame) flame->SetRotation(Engine::NoRotation);
}

}  // namespace Velmora
