/*
 * Finds a walker's way through a grid of cells that lies over the pavement from 2 metres behind
 * him to a little over 6 ahead. The constructor fills `room` with the distance to cars and things,
 * and Avoid adds the cost of coming near people. Find weighs both and returns the cheapest way, so
 * each call of Avoid has to come before it. Narrow then looks in `room` for the first stretch of
 * that way where two can't pass each other.
 */
#include "legacy/Game/CityAI/Detour.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/core/Bounds.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

using Engine::Vec2;
using Engine::Vec3;

namespace {

constexpr float Soon = 2;       // metres in front of a moving car
constexpr float Apart = 0.45f;  // the distance he likes to keep from cars and things
constexpr float OnRoad = 3;     // metres beyond where people normally walk

}  // namespace

// The grid is wider than the pavement and spreads towards the road. With left -2 and right 1 the
// road is on the left, so the columns run from -5 to 1.1; otherwise they start at `left` and
// spread to the right.
Detour::Detour(const Pavement& pavement, float aside, float left, float right)
    : left(left), right(right), first(-left > right ? left - OnRoad : left) {
    // Metres at most: cells farther than this from everything count the same.
    constexpr float Free = 1;
    for (auto& row : room) row.fill(Free);
    AddThings(pavement);
    const auto& middle = pavement[Behind];
    for (const auto& car : CarController::InTown) {
        Vec3 centre(0), size = car->size;
        if (IsBefore(*car, middle.middle + middle.right * aside)) {  // or he would just hurry on in front of it
            // Stretches the box by 6.5 metres on the side the car is heading for. It also gets
            // 0.25 wider on either side, so a walker who keeps HalfWide from the box is 0.45 from
            // the car, just where IsBefore lets go of him.
            centre.z = std::copysign(Reach / 2, car->throttle);
            size += Vec3(2 * (Apart - HalfWide), 0, Reach);
        }
        AddBox(pavement, car->Owner(), centre, size);
    }
}

bool Detour::IsBefore(const CarController& car, Vec3 place) {
    if (car.throttle == 0) return false;
    const Vec3 there = car.Owner().PointToLocal(place), half = car.size * 0.5f;
    // Measured from the bumper that goes first, so a reversing car is mirrored. A car without
    // throttle is before nobody, even if it still rolls.
    const float ahead = (car.throttle > 0 ? there.z : -there.z) - half.z;
    return std::abs(there.x) < half.x + Apart && ahead > 0 && ahead < Soon;
}

void Detour::AddThings(const Pavement& pavement) {
    constexpr float Waist = 0.65f, HalfHigh = 0.6f;  // catches low things too, such as a flower bed
    constexpr auto Things = Engine::MaskOf(Engine::Layers::Furniture, Engine::Layers::Interactable,
                                           Engine::Layers::People, Engine::Layers::Player);
    const auto& from = pavement.front();
    const auto& to = pavement.back();
    Engine::Bounds all{from.middle, from.middle};
    // Three rows are enough to span the search box, the middle one in case the pavement bends.
    for (const auto* row : {&from, &pavement[Rows / 2], &to})
        for (const int column : {0, Columns - 1}) all.Include(row->middle + row->right * AsideOf(column));
    const Vec3 half = all.Size() * 0.5f;
    for (const auto* body : Engine::Physics::OverlapBox(all.Centre() + Vec3(0, Waist, 0), {half.x, HalfHigh, half.z},
                                                        Engine::NoRotation, Things)) {
        const auto& object = body->Owner();
        // Passers-by come in through Avoid and the player's cars through the constructor; here
        // they would count twice.
        if (object.GetInParents<WalkPath>() || object.GetInParents<CarController>()) continue;
        if (const auto* box = object.Get<Engine::BoxCollider>(); box == body) {
            AddBox(pavement, object, box->Centre(), box->Size() * object.WorldScale());
            continue;
        }
        const auto bounds = body->WorldBounds();
        AddBox(pavement, object, object.PointToLocal(bounds.Centre()), bounds.Size());
    }
}

void Detour::AddBox(const Pavement& pavement, const Engine::SceneObject& object, Vec3 middle, Vec3 size) {
    constexpr float Across = 7;
    const Vec3 centre = object.PointToWorld(middle), aside = object.Right(), ahead = object.Forward();
    // Leaves out what can't matter to the grid, before going through its 34 * 62 cells.
    if (glm::distance(centre, pavement[Rows / 2].middle) > Across + std::max(size.x, size.z)) return;
    for (int i = 0; i < Rows; ++i) {
        const auto& row = pavement[i];
        Vec3 away = row.middle + row.right * first - centre;
        for (int j = 0; j < Columns; ++j, away += row.right * Width) {
            const float x = std::abs(glm::dot(away, aside)) - size.x / 2;
            const float z = std::abs(glm::dot(away, ahead)) - size.z / 2;
            // The larger of the two excesses is the distance to the box: 0.3 beside it and level
            // with it gives 0.3, while off a corner 0.3 and 0.4 count as 0.4. Inside the box it is
            // negative. The nearest thing wins.
            room[i][j] = std::min(room[i][j], std::max(x, z));
        }
    }
}

int Detour::ColumnAt(float aside) const {
    return std::clamp(static_cast<int>(std::lround((aside - first) / Width)), 0, Columns - 1);
}

void Detour::Avoid(float aside, float from, float to) {
    constexpr float Apart = 0.5f, Near = 6, WrongSide = 0.4f;
    const auto rowAt = [](float ahead) {
        return std::clamp(Behind + static_cast<int>(std::lround(ahead / RowLength)), 0, Rows - 1);
    };
    for (int i = rowAt(from); i <= rowAt(to); ++i)
        for (int j = 0; j < Columns; ++j) {
            const float away = AsideOf(j) - aside;
            // Costs add up when several people are near. Cells to his left cost a little and those
            // to his right nothing, which is what makes the path prefer the right.
            people[i][j] += std::abs(away) < Apart ? Near : away < 0 ? WrongSide : 0;
        }
}

Detour::Places Detour::Find(float aside, float lane) const {
    constexpr float Through = 100, Squeezing = 3, ByCars = 2, OffLane = 0.1f;
    struct Step {
        int rows = 0, columns = 0;
    };
    Grid<float> cost, toGo;
    Grid<Step> next{};
    for (int i = 0; i < Rows; ++i)
        for (int j = 0; j < Columns; ++j) {
            const float at = AsideOf(j), free = room[i][j];
            // Each metre costs at least 1, so a shorter way wins where all else is equal, and no
            // step is free.
            float& each = cost[i][j] = 1 + people[i][j] + OffLane * std::abs(at - lane);
            // Blocked cells are dear but not forbidden, so there is a way even if everything is
            // full.
            if (free < HalfWide) each += Through;
            else if (free < Apart) each += Squeezing * (Apart - free) / (Apart - HalfWide);
            if (at < left - Width || at > right + Width) each += ByCars;
        }
    for (int j = 0; j < Columns; ++j) toGo[Rows - 1][j] = std::abs(AsideOf(j) - lane);
    const auto consider = [&](int i, int j, Step step, float metres) {
        const int row = i + step.rows, column = j + step.columns;
        if (column < 0 || column >= Columns) return;
        // A step costs its length times the mean of its two cells.
        const float all = toGo[row][column] + metres * (cost[i][j] + cost[row][column]) / 2;
        if (all >= toGo[i][j]) return;
        toGo[i][j] = all;
        next[i][j] = step;
    };
    // Works back from the far end, so the row ahead is final before this one is reckoned. A step
    // forward may go up to two columns, 0.2 metres, to either side.
    for (int i = Rows - 2; i >= 0; --i) {
        toGo[i].fill(std::numeric_limits<float>::max());
        for (int j = 0; j < Columns; ++j)
            for (int side = -2; side <= 2; ++side)
                consider(i, j, {1, side}, std::hypot(RowLength, static_cast<float>(side) * Width));
        // Pure sidesteps need one sweep in each direction, as each cell builds on the neighbour
        // just settled; in the opposite order a chain of sidesteps would stop after one.
        for (int j = 1; j < Columns; ++j) consider(i, j, {0, -1}, Width);
        for (int j = Columns - 2; j >= 0; --j) consider(i, j, {0, 1}, Width);
    }
    // From a dead end he goes back first.
    const int column = ColumnAt(aside);
    int row = Behind;
    float best = toGo[Behind][column], back = 0;
    for (int i = Behind - 1; i >= 0; --i) {
        constexpr float Backwards = 3;
        // Going back runs straight down his own column and costs three times as much: 0.75 for a
        // row of free cells.
        back += Backwards * RowLength * cost[i][column];
        if (toGo[i][column] + back < best) {
            best = toGo[i][column] + back;
            row = i;
        }
    }
    Places way;
    // Follows the stored steps to the last row. The cell he starts from is left out, and `x` is
    // negative while he is still behind his present place.
    for (int j = column; row < Rows - 1;) {
        const auto step = next[row][j];
        row += step.rows;
        j += step.columns;
        way.emplace_back(static_cast<float>(row - Behind) * RowLength, AsideOf(j));
    }
    return way;
}

std::optional<Vec2> Detour::Narrow(const Places& way) const {
    constexpr int ForTwo = 6;  // columns
    std::optional<Vec2> found;
    for (const auto& place : way) {
        const auto& row = room[Behind + static_cast<int>(std::lround(place.x / RowLength))];
        const auto isFree = [&row](int column) { return column >= 0 && column < Columns && row[column] >= HalfWide; };
        const int column = ColumnAt(place.y);
        // Counts the free columns next to each other, his own included. Six of them are 0.5 metres
        // between the outer middles, plus 0.2 for half a walker at each end.
        int free = 1;
        for (int j = column + 1; isFree(j) && free < ForTwo; ++j) ++free;
        for (int j = column - 1; isFree(j) && free < ForTwo; --j) ++free;
        if (free < ForTwo) {
            // Sets both ends to this place; the far end then moves on with each narrow place that
            // follows.
            if (!found) found = Vec2(place.x);
            found->y = place.x;
        } else if (found) break;
    }
    return found;
}

}  // namespace Hollwick
