#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class Camera;
class Template;
class Texture;
}  // namespace Engine
namespace Velmora::Data {
struct WorkerData;
}

namespace Velmora::Game {

/// Takes portraits of the staff in the uniform that the player has designed. The person to photograph stands on this
/// object.
class StaffPhotographer : public Engine::Component {
public:
    inline static Engine::Ref<StaffPhotographer> Instance;

    Engine::Ref<Engine::Camera> camera;

    /// None if the worker still wears the plain uniform, or if the game runs without a screen.
    std::shared_ptr<const Engine::Texture> PortraitOf(const Data::WorkerData& worker);

    void OnWake() override { Instance = this; }
    void OnEnable() override;

private:
    std::shared_ptr<const Engine::Texture> Photograph(const Engine::Template& person) const;
    std::map<std::string, std::shared_ptr<const Engine::Texture>> portraits;  // by the worker's id
};

}  // namespace Velmora::Game
