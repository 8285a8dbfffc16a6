#include "content/town/Storage.h"

#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Home/CarStorageController.h"
#include "legacy/Game/Home/StorageInteract.h"

namespace Velmora {
namespace {

void AddUse(Hollwick::StorageController& storage) {
    auto& use = storage.Owner().Add<Hollwick::StorageInteract>();
    use.storageController = storage;
    use.dropItemClip = {"package"};
    use.openBackpackClip = {"box_open"};
}

}  // namespace

void AddStorageShelf(Engine::SceneObject& room, Engine::Vec3 place, float yaw) {
    constexpr float Boards[] = {0.130f, 0.478f, 0.826f, 1.174f}, Apart = 0.37f;
    auto& shelf = AddModel(room, "shelf/shelf", place, yaw);
    MakeSolid(shelf, false);
    auto& storage = shelf.Add<Hollwick::StorageController>();
    for (const float height : Boards) {
        for (const float x : {-Apart, 0.0f, Apart}) {
            auto& box = AddModel(shelf, "cargo_box/closed", {x, height, 0}, height * 20 - x * 12);
            box.SetLocalScale(0.55f);
            storage.carStorageBoards.emplace_back(box);
        }
    }
    storage.carStorageMaxCount = storage.carStorageBoards.size();
    MakeUsable(shelf);
    AddUse(storage);
}

void AddCarBoot(Engine::SceneObject& car, Engine::Vec3 carSize, bool isOpen) {
    constexpr float Reach = 0.3f;
    auto& boot = car.AddChild("boot");
    boot.SetLayer(Engine::Layers::Interactable);
    boot.SetLocalPosition({0, carSize.y * 0.4f, -carSize.z / 2});
    boot.Add<Engine::BoxCollider>().SetSize({carSize.x * 0.8f, carSize.y * 0.6f, Reach});
    auto& storage = boot.Add<Hollwick::CarStorageController>();
    storage.carStorageMaxCount = isOpen ? 8 : 4;
    for (int i = 0; isOpen && i < 8; ++i) {  // on the bed, for everybody to see
        const Engine::Vec3 place(-0.51f + 0.34f * static_cast<float>(i % 4), 1.09f,
                                 -1.12f - 0.55f * static_cast<float>(i / 4));
        auto& box =
            AddModel(boot, "cargo_box/closed", place - boot.LocalPosition(), static_cast<float>(i * 7 % 12 - 6));
        box.SetLocalScale(0.55f);
        storage.carStorageBoards.emplace_back(box);
    }
    AddUse(storage);
}

}  // namespace Velmora
