/*
 * Equips shelves and cars with storage: the controller, the boxes that show what is in it, and the
 * colliders through which the player reaches it. In a car, several objects carry a
 * StorageInteract, and all of them lead to the one controller on the boot. Places in a car are
 * worked out from the car's origin and then made relative to the parent, so the boot must have its
 * position before anything is hung below it.
 */
#include "content/town/Storage.h"

#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/town/CarModels.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Home/CarStorageController.h"
#include "legacy/Game/Home/StorageInteract.h"

namespace Velmora {
namespace {

using Engine::Vec3;

void AddUse(Engine::SceneObject& touched, Hollwick::StorageController& storage) {
    auto& use = touched.Add<Hollwick::StorageInteract>();
    use.storageController = storage;
    use.dropItemClip = {"package"};
    use.openBackpackClip = {"box_open"};
}

/// Between two corners, seen from the car; the parent decides when it is there.
Engine::Collider& AddAimCollider(Engine::SceneObject& parent, Vec3 parentPlace, Hollwick::StorageController& storage,
                                 Vec3 from, Vec3 to) {
    // Half way between the corners, made relative to the parent. This needs a parent that is
    // neither turned nor scaled against the car. On each axis `to` must be the larger corner, or
    // the size below turns negative.
    auto& load = AddPoint(parent, "load", (from + to) * 0.5f - parentPlace);
    load.SetLayer(Engine::Layers::Interactable);
    auto& box = load.Add<Engine::BoxCollider>();
    box.SetSize(to - from);
    AddUse(load, storage);
    return box;
}

/// Aiming at the bed, or at what lies on the roof, means that, not the car around it.
void AddLoad(Engine::SceneObject& boot, Hollwick::CarStorageController& storage, const CarShape& shape) {
    constexpr float Out = 0.01f, BedFloor = 1.08f, BedFront = 0.66f;  // further out than the car itself
    constexpr float Box = 0.22f;                                      // the player can aim over it at the cab
    const Vec3 half = shape.size * 0.5f, place = boot.LocalPosition();
    const float top = shape.size.y + Out, highest = shape.size.y + 0.4f;
    if (shape.HasOpenBack()) {
        AddAimCollider(boot, place, storage, {-half.x - Out, BedFloor, -half.z - Out},
                       {half.x + Out, shape.HasHighSides() ? top : BedFloor + Box, -BedFront});
    } else {
        // The collider hangs on the first board, so it comes and goes with it. The boards must
        // therefore exist before AddLoad() is called.
        auto& first = *storage.carStorageBoards.front();
        AddAimCollider(first, place + first.LocalPosition(), storage, {-0.45f, top, shape.roof - 0.4f},
                       {0.45f, highest, shape.roof + 0.4f});
    }
    // Made for both kinds of car: from half the car's height to 0.4 above it, and from the rear to
    // just before or over the roof place.
    storage.loadedOver = AddAimCollider(boot, place, storage, {-half.x - Out, half.y, -half.z - Out},
                                        {half.x + Out, highest, shape.roof + 0.4f});
}

}  // namespace

void AddStorageShelf(Engine::SceneObject& room, Engine::Vec3 place, float yaw) {
    constexpr float Boards[] = {0.130f, 0.478f, 0.826f, 1.174f}, Apart = 0.37f;
    auto& shelf = AddModel(room, "shelf/shelf", place, yaw);
    MakeSolid(shelf, false);
    auto& storage = shelf.Add<Hollwick::StorageController>();
    auto& boxes = AddPoint(shelf, "boxes", {});
    storage.carboardsParent = boxes;
    // Fills from the lowest board upwards, three boxes on each, twelve in all. The angle depends
    // on the place alone: the first box is turned by about 7 degrees, the third by about -1.8.
    for (const float height : Boards) {
        for (const float x : {-Apart, 0.0f, Apart})
            AddModel(boxes, "cargo_box/closed", {x, height, 0}, height * 20 - x * 12).SetLocalScale(0.55f);
    }
    MakeUsable(shelf);
    AddUse(shelf, storage);
}

void AddCarBoot(Engine::SceneObject& car, const CarShape& shape) {
    constexpr float Reach = 0.3f;
    const bool isOpen = shape.HasOpenBack();
    auto& boot = car.AddChild("boot");
    boot.SetLayer(Engine::Layers::Interactable);
    // Centred on the rear face. With the size below it covers 0.1 to 0.7 of the car's height and
    // stands out 0.15 behind.
    boot.SetLocalPosition({0, shape.size.y * 0.4f, -shape.size.z / 2});
    boot.Add<Engine::BoxCollider>().SetSize({shape.size.x * 0.8f, shape.size.y * 0.6f, Reach});
    auto& storage = boot.Add<Hollwick::CarStorageController>();
    storage.carStorageMaxCount = isOpen ? 8 : 4;
    const Vec3 roof{0, shape.size.y + 0.05f, shape.roof};
    // One board for each item that fits. An open back has rows of four, a roof has rows of two. On
    // an open back, board 5 is the second in the second row, at x = -0.17 and z = -1.67.
    for (int i = 0; i < static_cast<int>(storage.carStorageMaxCount); ++i) {
        const auto across = static_cast<float>(i % (isOpen ? 4 : 2)), along = static_cast<float>(i / (isOpen ? 4 : 2));
        const Vec3 place = isOpen ? Vec3(-0.51f + 0.34f * across, 1.09f, -1.12f - 0.55f * along)
                                  : roof + Vec3(-0.2f + 0.4f * across, 0.11f, 0.2f - 0.4f * along);
        auto& board = AddPoint(boot, "board", place - boot.LocalPosition());
        // Small turns that differ from box to box but are the same for every car: -6, 1, -4, 3 for
        // the first four, and never outside -6 to 5.
        AddModel(board, "cargo_box/closed", {}, static_cast<float>(i * 7 % 12 - 6)).SetLocalScale(0.55f);
        if (!isOpen && i == 0) AddModel(board, "motoring/roof_rack", roof - place);  // comes with the first one
        storage.carStorageBoards.emplace_back(board);
    }
    AddLoad(boot, storage, shape);
    AddUse(boot, storage);
}

}  // namespace Velmora
