#include "framework/Body/BodyClothing.h"

#include <algorithm>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont::BodySystem {

void BodyClothing::OnWake() {
    for (auto& piece : m_Clothing) {
        piece.object = Owner().FindDeep(piece.ObjectName);
        if (piece.object) piece.object->SetActive(false);
    }
}

void BodyClothing::ShowClothing(ItemReference item) {
    const auto piece = std::ranges::find(m_Clothing, item, &ClothingItem::Item);
    if (piece == m_Clothing.end()) return;
    HideClothing(piece->Type);
    m_ActiveClothes.push_back(&*piece);
    if (piece->object) piece->object->SetActive(true);
    FitTogether();
}

void BodyClothing::HideClothing(ClothingType type) {
    const auto worn = std::ranges::find(m_ActiveClothes, type, &ClothingItem::Type);
    if (worn != m_ActiveClothes.end()) TakeOff(**worn);
}

void BodyClothing::HideAllClothing() {
    while (!m_ActiveClothes.empty()) TakeOff(*m_ActiveClothes.back());
}

void BodyClothing::TakeOff(ClothingItem& piece) {
    std::erase(m_ActiveClothes, &piece);
    if (piece.object) piece.object->SetActive(false);
    FitTogether();
}

void BodyClothing::FitTogether() const {
    constexpr float Whole = 100;
    for (const auto* piece : m_ActiveClothes) {
        auto* renderer = piece->object ? piece->object->Get<Engine::MeshRenderer>() : nullptr;
        if (!renderer) continue;
        for (int i = 0; i < renderer->BlendShapeCount(); ++i) renderer->SetBlendWeight(i, 0);
        for (const auto* other : m_ActiveClothes) {
            for (const auto& shape : other->BlendshapesToEnable) {
                renderer->SetBlendWeight(renderer->BlendShapeIndex(shape), Whole);
            }
        }
    }
}

}  // namespace Trekmont::BodySystem
