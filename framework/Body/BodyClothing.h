#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Inventory/ItemReferences.h"

namespace Engine {
class Mesh;
class MeshRenderer;
class Texture;
}  // namespace Engine

namespace Trekmont::BodySystem {

enum class ClothingType { Torso, Head, Legs, Feet, Hands };

/// Dresses a body in pieces that are part of its model, one for each region. Pieces change shape where another is worn
/// over or under them, and the parts of the body that they cover aren't drawn.
class BodyClothing : public Engine::Component {
public:
    struct ClothingItem {
        std::string ObjectName;  // somewhere below
        ItemReference Item;
        ClothingType Type = ClothingType::Torso;
        std::vector<std::string> BlendshapesToEnable;  // on everything that is worn
        Engine::Ref<Engine::SceneObject> object = {};
        std::shared_ptr<const Engine::Texture> OpacityMask = nullptr;  // dark where it covers the body
    };
    Engine::Ref<Engine::SceneObject> m_BodyTransform;  // none: the pieces bring their own skin
    std::vector<ClothingItem> m_Clothing;

    void ShowClothing(ItemReference item);
    void HideClothing(ItemReference item);
    void HideClothing(ClothingType type);
    void HideAllClothing();

    /// Worn or not; none if there is no such piece.
    ClothingItem* GetClothing(ItemReference item);
    // None if it isn't worn.
    ClothingItem* GetActiveClothing(ItemReference item) const;
    ClothingItem* GetActiveClothingOfType(ClothingType type) const;

    void OnWake() override;

private:
    void TakeOff(ClothingItem& piece);
    void HideCovered() const;
    void FitTogether() const;
    /// A shape that the mesh lacks is left out.
    static void SetBlendShapeWeight(Engine::MeshRenderer& renderer, const std::string& shapeName, float weight);

    Engine::Ref<Engine::MeshRenderer> m_BodyRenderer;
    std::shared_ptr<const Engine::Mesh> body;    // the whole of it
    std::vector<ClothingItem*> m_ActiveClothes;  // in the order they were put on
};

}  // namespace Trekmont::BodySystem
