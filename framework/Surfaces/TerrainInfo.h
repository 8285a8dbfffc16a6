#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
}

namespace Trekmont::Surfaces {

/// What a wide piece of ground is made of, spot by spot: the first layer, and whatever lies on it. Stands on the object
/// of its colliders, or above them.
class TerrainInfo : public Engine::Component {
public:
    struct Layer {
        std::string name;  // as surfaces register it
        /// Where it is seen from above, in the object's space; none: everywhere.
        std::shared_ptr<const Engine::Mesh> lies;
    };
    std::vector<Layer> m_Layers;

    /// How much of each there is at that place; together 1.
    std::vector<float> GetTerrainTextureMix(Engine::Vec3 place) const;
    /// What there is most of.
    int GetTerrainLayerIndex(Engine::Vec3 place) const;
    /// Its name; empty beyond the last one.
    std::string GetSplatmapPrototypeId(int index) const;
};

}  // namespace Trekmont::Surfaces
