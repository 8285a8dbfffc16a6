#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Inventory/ItemReferences.h"

namespace Trekmont::BodySystem {

enum class ClothingType { Torso, Head, Legs, Feet, Hands };

/// Dresses a body in pieces that are part of its model, one for each region. Pieces change their form where another
/// one is worn over or under them.
class BodyClothing : public Engine::Component {
public:
    struct ClothingItem {
        std::string ObjectName;  // somewhere below
        ItemReference Item;
        ClothingType Type = ClothingType::Torso;
        std::vector<std::string> BlendshapesToEnable;  // on everything else that is worn
        Engine::Ref<Engine::SceneObject> object = {};
    };
    std::vector<ClothingItem> m_Clothing;

    void ShowClothing(ItemReference item);
    void HideClothing(ClothingType type);
    void HideAllClothing();

    void OnWake() override;

private:
    void TakeOff(ClothingItem& piece);
    void FitTogether() const;

    std::vector<ClothingItem*> m_ActiveClothes;  // in the order they were put on
};

}  // namespace Trekmont::BodySystem
