#include "store/Game/StuckTeleport/FallenThings.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "store/Game/Office/VelmoraController.h"

namespace Velmora::Game {

using Engine::Vec3;

void FallenThings::OnStart() { StartSequence(Watch()); }

Engine::Sequence FallenThings::Watch() {
    for (;;) {
        co_await Engine::Seconds(1);
        BringBack();
    }
}

void FallenThings::BringBack() {
    constexpr float Ground = -3;
    for (const auto& object : Engine::Scenes::Active().Roots()) {
        auto* body = object->Get<Engine::Rigidbody>();
        if (!body || object->Position().y > Ground) continue;
        object->SetPosition(VelmoraController::Instance->itemSpawnPoint->Position() + Engine::Up);
        body->SetVelocity(Vec3(0));
        body->SetAngularVelocity(Vec3(0));
    }
}

}  // namespace Velmora::Game
