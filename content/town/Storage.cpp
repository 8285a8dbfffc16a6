#include "content/town/Storage.h"

#include "content/furniture/Props.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Home/StorageController.h"
#include "legacy/Game/Home/StorageInteract.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {

void AddStorageShelf(Engine::SceneObject& room, Engine::Vec3 place, float yaw) {
    constexpr float Boards[] = {0.130f, 0.478f, 0.826f, 1.174f}, Apart = 0.37f;
    auto& shelf = AddModel(room, "shelf/shelf", place, yaw);
    MakeSolid(shelf, false);
    shelf.SetLayer(Engine::Layers::Interactable);
    auto& storage = shelf.Add<Hollwick::StorageController>();
    for (const float height : Boards) {
        for (const float x : {-Apart, 0.0f, Apart}) {
            auto& box = AddModel(shelf, "cargo_box/closed", {x, height, 0}, height * 20 - x * 12);
            box.SetLocalScale(0.55f);
            storage.boards.emplace_back(box);
        }
    }
    shelf.Add<OutlinableZumo>();
    auto& use = shelf.Add<Hollwick::StorageInteract>();
    use.storage = storage;
    use.dropItemClip = {"package"};
    use.openBackpackClip = {"box_open"};
}

}  // namespace Velmora
