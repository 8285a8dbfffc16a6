#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Trekmont {
class BuildMaterialsDatabase;
class ItemDatabase;
class PlaceableDatabase;
}  // namespace Trekmont

namespace Velmora {

class SingletonScriptableObjectBase;

namespace Game {

/// Makes the scene's singleton data available. It wakes before everything else, and the data goes when it does.
class SingletonScriptableInitialize : public Engine::Component {
public:
    static constexpr int WakePriority = -30;

    std::vector<std::shared_ptr<SingletonScriptableObjectBase>> _scriptableObjectManagerArray;
    std::shared_ptr<Trekmont::ItemDatabase> itemDatabase;
    std::shared_ptr<Trekmont::BuildMaterialsDatabase> buildMaterialsDatabase;
    std::shared_ptr<Trekmont::PlaceableDatabase> placeableDatabase;

    void OnWake() override;
    void OnDestroy() override;
};

}  // namespace Game
}  // namespace Velmora
