#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Trekmont {
class Campfire;
namespace InventorySystem {
struct ItemInfo;
}
}  // namespace Trekmont

namespace Velmora {

/// Shows what is in its fire's slots on a spit, one thing for each.
class CampfireSpit : public Engine::Component {
public:
    Engine::Ref<Trekmont::Campfire> m_Fire;
    float m_Bar = 0.955f;  // the height of the spit

    void OnFrame() override;

private:
    struct Place {
        int item = 0;
        Engine::Ref<Engine::SceneObject> shown;
    };
    Engine::SceneObject* Hang(const Trekmont::InventorySystem::ItemInfo& item, float along) const;

    std::vector<Place> places;
};

}  // namespace Velmora
