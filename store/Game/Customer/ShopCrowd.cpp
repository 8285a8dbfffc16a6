/*
 * Each frame, the customers beyond the doorway are counted and the count is turned into sound. A
 * rise since the last frame rings the bell, while the murmur drifts towards a volume set by the
 * count and the player's ambient volume.
 */
#include "store/Game/Customer/ShopCrowd.h"

#include <algorithm>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "settings/IAppliedSettings.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Office/VelmoraController.h"

namespace Velmora::Game {

int ShopCrowd::CountInside() const {
    const auto& spawner = VelmoraController::Instance->customerShopSpawner;
    if (!spawner) return 0;
    const auto isInside = [this](const auto& customer) { return customer && customer->Owner().Position().x > doorway; };
    return static_cast<int>(std::ranges::count_if(spawner->SpawnedCustomerList(), isInside));
}

void ShopCrowd::OnFrame() {
    constexpr float Full = 8, Change = 0.25f;  // customers for full volume; change of volume a second
    const int before = std::exchange(inside, CountInside());
    if (inside > before) bell->Play();
    const auto& settings = Tunewell::IAppliedSettings::Current;
    const float loudest = settings ? settings->AmbientVolume() : 1;
    // With 4 customers and an ambient volume of 0.6 this is 4 / 8 * 0.6 = 0.3. More than 8
    // customers make it no louder.
    const float wanted = std::min(1.0f, static_cast<float>(inside) / Full) * loudest;
    const float step = Change * Engine::Time::Delta();
    // Moves towards the wanted volume by one step at most, so going from silence to full takes 4
    // seconds.
    murmur->volume = std::clamp(wanted, murmur->volume - step, murmur->volume + step);
}

}  // namespace Velmora::Game
