#pragma once

#include <iterator>
#include <numeric>
#include <optional>

#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"

namespace Velmora::Game {

/// Where the tests' shopkeeper puts what he buys, room after room.
class ShopPlan {
    using Vec3 = Engine::Vec3;
    static constexpr int RowsOfBoxes[] = {3, 2, 3};  // in each storage room
    static constexpr int BoxesInARow = 5;

public:
    /// Two rows in each room that was added, as far as there are rooms. The second one also has a door and a counter,
    /// and the last one a door.
    static std::optional<Vec3> Display(int index) {
        constexpr float FromWall = 0.35f, Spacing = 1.35f;
        constexpr int InARow = 3, InARoom = 2 * InARow, DoorsAndCounter[] = {7, 9, 10, 11, 23};
        for (const int taken : DoorsAndCounter) index += taken <= index;
        const auto& upgrade = *VelmoraController::Instance->officeUpgrade;
        if (index / InARoom >= upgrade.shopAreaLevel) return std::nullopt;
        const auto corner = upgrade.shopAreas[static_cast<std::size_t>(index / InARoom)].floor.from;
        const int row = index % InARoom / InARow, column = index % InARow;
        return Vec3(corner.x + 1.15f + Spacing * static_cast<float>(column), 0,
                    corner.y + FromWall + 2 * static_cast<float>(row));
    }
    /// One in the hall, where the boxes were, and one in the second room; the customers stand to the south of them.
    static Vec3 Counter(int index) {
        if (index == 0) return {2.2f, 0, 1.6f};
        const auto corner = VelmoraController::Instance->officeUpgrade->shopAreas[1].floor.from;
        return {corner.x + 3.4f, 0, corner.y + 3.4f};
    }
    static int BoxPlaces() {
        const int rooms = 1 + VelmoraController::Instance->officeUpgrade->warehouseAreaLevel;
        return BoxesInARow * std::accumulate(RowsOfBoxes, RowsOfBoxes + rooms, 0);
    }
    static Vec3 Box(int index) {
        constexpr float Spacing = 0.62f, Aisle = 1.1f;
        int row = index / BoxesInARow;
        std::size_t room = 0;
        while (row >= RowsOfBoxes[room]) row -= RowsOfBoxes[room++];
        const auto corner = VelmoraController::Instance->storageAreas[room].from;
        const float besideTheDoor = room == 2 ? 1.9f : 1.4f;  // the last room's door opens inwards
        return {corner.x + besideTheDoor + Spacing * static_cast<float>(index % BoxesInARow), 0,
                corner.y + 0.9f + Aisle * static_cast<float>(row)};
    }

    static constexpr int BoxesOnAShelf = 8;
    /// Along the northern walls, with its front to the south. The first storage room is where the staff waits.
    static std::optional<Vec3> StorageShelf(int index) {
        constexpr struct {
            int room;
            float x;
        } Places[] = {{1, 0.7f}, {1, 4.25f}, {2, 0.7f}, {2, 1.95f}, {2, 3.2f}};
        if (index >= std::ssize(Places)) return std::nullopt;
        const auto [room, x] = Places[index];
        if (room > VelmoraController::Instance->officeUpgrade->warehouseAreaLevel) return std::nullopt;
        const auto& floor = VelmoraController::Instance->storageAreas[static_cast<std::size_t>(room)];
        return Vec3(floor.from.x + x, 0, floor.to.y - 0.27f);
    }
    /// Two on each board; the point is the board's front edge, where the player aims.
    static Vec3 BoxOnShelf(int index) {
        constexpr float Boards[] = {0.11f, 0.56f, 1.01f, 1.46f};
        const int place = index % BoxesOnAShelf;
        return *StorageShelf(index / BoxesOnAShelf) +
               Vec3(place % 2 == 0 ? -0.285f : 0.285f, Boards[place / 2], -0.22f);
    }
};

}  // namespace Velmora::Game
