#include "legacy/Game/Rycle/TrashCreatManager.h"

#include <span>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

void TrashCreatManager::OnEnable() {
    lying.resize(points.size());
    WhileEnabled(Trekmont::WorldManagement::WorldManager::ShopOpens, this, &TrashCreatManager::CreatTrash);
}

void TrashCreatManager::CreatTrash() {
    constexpr int OneIn = 2;
    for (std::size_t i = 0; i < points.size(); ++i) {
        if (lying[i] || Engine::Random::Range(0, OneIn) > 0) continue;
        const auto& kind = Engine::Random::Pick(std::span(kinds));
        lying[i] = kind->Make(points[i]->Position(), points[i]->Rotation()).Get<Trash>();
    }
}

}  // namespace Hollwick
