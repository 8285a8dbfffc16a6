/*
 * Sends a guest round the idle points of his room, pausing at each, until he is told to leave.
 * GoingToTheExit stops that round before it starts Leave, as both steer the same walker; Leave
 * destroys him once the walk is over.
 */
#include "legacy/Game/Hotel/Guest.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/Walker.h"
#include "legacy/Game/Hotel/GuestSpawner.h"
#include "legacy/Game/Hotel/Room.h"

namespace Hollwick::Motel {

Trekmont::Walker& Guest::Legs() const { return *Owner().Get<Trekmont::Walker>(); }

void Guest::Setup(Room& room) {
    Legs().goesOnByItself = true;
    doing = StartSequence(Stay(room));
}

void Guest::GoingToTheExit() {
    StopSequence(doing);
    doing = StartSequence(Leave());
}

// The reference is taken by value so that it outlives the call and the loop can notice after a
// pause that the room is gone. With 3 points he visits 0, 1, 2 and then 0 again.
Engine::Sequence Guest::Stay(Engine::Ref<Room> room) {
    for (std::size_t next = 0; room; ++next) {
        const auto& points = room->customer_idle_Points;
        co_await Legs().GoTo(points[next % points.size()].Get());
        co_await Engine::Seconds(Engine::Random::Range(5.0f, 10.0f));
    }
}

Engine::Sequence Guest::Leave() {
    co_await Legs().GoTo(GuestSpawner::Instance->exitPoint.Get());
    Owner().Destroy();
}

}  // namespace Hollwick::Motel
