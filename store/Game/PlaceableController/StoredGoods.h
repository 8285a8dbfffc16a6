#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Velmora::Game {

class ProductsInfo;

/// Makes a storage box look as full as it is. The products inside are inactive; a few copies of them are shown.
class StoredGoods : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> top;  // of the pile: where goods come in and go out
    int capacity = 1;
    Engine::Vec3 room{1};

    void Show(const std::vector<Engine::Ref<ProductsInfo>>& goods);

private:
    void AddLayer(const ProductsInfo& product);

    std::vector<Engine::Ref<Engine::SceneObject>> layers;
};

}  // namespace Velmora::Game
