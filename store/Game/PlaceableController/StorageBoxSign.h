#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
class MeshRenderer;
class SolidText;
}  // namespace Engine

namespace Velmora::Game {

class ProductsInfo;

/// What is in a storage box, and how many.
class StorageBoxSign : public Engine::Component {
public:
    Engine::Ref<Engine::SolidText> countText;  // if not set, the first one below
    Engine::Ref<Engine::MeshRenderer> productMeshRenderer;

    void SetSign(const ProductsInfo& product);
    void Show(std::shared_ptr<Engine::Material> picture, int count);

    void OnWake() override;

private:
    void Print(std::shared_ptr<Engine::Material> picture);
};

}  // namespace Velmora::Game
