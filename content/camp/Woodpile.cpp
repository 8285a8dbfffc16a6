/*
 * Rebuilds the pile's mesh whenever the count of its ItemPickup changes, and fits the box collider
 * to it.
 */
#include "content/camp/Woodpile.h"

#include "engine/physics/Collider.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"

namespace Velmora {

// The pickup has to be on the same object already.
void Woodpile::OnWake() { Owner().Get<Trekmont::ItemPickup>()->onCountChanged.Add(this, &Woodpile::Show); }

void Woodpile::Show(int count) {
    const auto pile = Pile(count);
    Owner().Get<Engine::MeshRenderer>()->mesh = pile;
    auto& solid = *Owner().Get<Engine::BoxCollider>();
    solid.SetSize(pile->bounds.Size());
    solid.SetCentre(pile->bounds.Centre());
}

/// Each row has one log less than that below it.
std::shared_ptr<Engine::Mesh> Woodpile::Pile(int count) {
    constexpr int Widest = 4;
    constexpr float Thickness = 0.172f, Rise = 0.148f;
    const auto log = Engine::Model::LoadMesh("woodland/short_log");
    auto pile = std::make_shared<Engine::Mesh>();
    pile->parts.emplace_back();
    // Rows of 4, 3, 2 and 1 hold ten logs; a larger count shows those ten, and zero shows none.
    for (int row = 0; row < Widest && count > 0; ++row) {
        const int room = Widest - row;
        for (int i = 0; i < room && count > 0; ++i, --count) {
            // Centres the row: four logs lie at -0.258, -0.086, 0.086 and 0.258, and the three
            // above them at -0.172, 0 and 0.172, over the gaps.
            const float aside = Thickness * (static_cast<float>(i) - static_cast<float>(room - 1) / 2);
            // Shifts of -0.02, 0 or 0.02 take turns along each row.
            const float uneven = 0.02f * static_cast<float>((i + row) % 3 - 1);
            const auto place = glm::translate(Engine::Mat4(1), {aside, Rise * static_cast<float>(row), uneven});
            pile->Append(*log, place, [](auto&&...) { return true; });
        }
    }
    pile->Finish();
    return pile;
}

}  // namespace Velmora
