/*
 * Puts pieces of clothing on and off by switching their objects, and keeps a list of what is worn.
 * Each change ends in two passes over that list: HideCovered swaps the body's mesh for one without
 * the covered triangles, and FitTogether sets the blend shapes anew. OnWake must run first, since
 * it finds the objects and remembers the whole mesh.
 */
#include "framework/Body/BodyClothing.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Body/OpacityMask.h"

namespace Trekmont::BodySystem {

void BodyClothing::OnWake() {
    for (auto& piece : m_Clothing) {
        piece.object = Owner().FindDeep(piece.ObjectName);
        if (piece.object) piece.object->SetActive(false);
    }
    if (!m_BodyTransform) return;
    m_BodyRenderer = m_BodyTransform->Get<Engine::MeshRenderer>();
    if (m_BodyRenderer) body = m_BodyRenderer->mesh;
    else Engine::Log::Error(m_BodyTransform->name + " has no skinned mesh renderer", this);
}

BodyClothing::ClothingItem* BodyClothing::GetClothing(ItemReference item) {
    const auto piece = std::ranges::find(m_Clothing, item, &ClothingItem::Item);
    return piece == m_Clothing.end() ? nullptr : &*piece;
}
BodyClothing::ClothingItem* BodyClothing::GetActiveClothing(ItemReference item) const {
    const auto worn = std::ranges::find(m_ActiveClothes, item, &ClothingItem::Item);
    return worn == m_ActiveClothes.end() ? nullptr : *worn;
}
BodyClothing::ClothingItem* BodyClothing::GetActiveClothingOfType(ClothingType type) const {
    const auto worn = std::ranges::find(m_ActiveClothes, type, &ClothingItem::Type);
    return worn == m_ActiveClothes.end() ? nullptr : *worn;
}

void BodyClothing::ShowClothing(ItemReference item) {
    auto* piece = GetClothing(item);
    if (!piece) return;
    // Frees the region first, so that at most one piece of each type is worn. A piece that is
    // already worn is taken off and goes back on at the end of the list.
    HideClothing(piece->Type);
    m_ActiveClothes.push_back(piece);
    if (piece->object) piece->object->SetActive(true);
    HideCovered();
    FitTogether();
}

void BodyClothing::HideClothing(ItemReference item) {
    if (auto* worn = GetActiveClothing(item)) TakeOff(*worn);
}

void BodyClothing::HideClothing(ClothingType type) {
    if (auto* worn = GetActiveClothingOfType(type)) TakeOff(*worn);
}

void BodyClothing::HideAllClothing() {
    while (!m_ActiveClothes.empty()) TakeOff(*m_ActiveClothes.back());
}

void BodyClothing::TakeOff(ClothingItem& piece) {
    // The list holds pointers into m_Clothing, so that vector must not grow or shrink while
    // anything is worn.
    std::erase(m_ActiveClothes, &piece);
    if (piece.object) piece.object->SetActive(false);
    HideCovered();
    FitTogether();
}

void BodyClothing::HideCovered() const {
    constexpr std::size_t Most = 3;
    if (!m_BodyRenderer) return;
    OpacityMaskList masks;
    // Looks at the first three worn pieces, with or without a mask: with five worn, the masks of
    // the fourth and fifth play no part.
    for (std::size_t i = 0; i < std::min(Most, m_ActiveClothes.size()); ++i) {
        if (const auto& mask = m_ActiveClothes[i]->OpacityMask) masks.push_back(mask);
    }
    // Cuts from the remembered body, not from the mesh shown now, so that skin comes back when a
    // piece is taken off.
    m_BodyRenderer->mesh = masks.empty() ? body : Uncovered(*body, masks);
}

void BodyClothing::FitTogether() const {
    constexpr float Whole = 100;
    for (const auto* piece : m_ActiveClothes) {
        auto* renderer = piece->object ? piece->object->Get<Engine::MeshRenderer>() : nullptr;
        if (!renderer) continue;
        // Clears the weights first, or shapes asked for by a piece since taken off would stay.
        for (int i = 0; i < renderer->BlendShapeCount(); ++i) renderer->SetBlendWeight(i, 0);
        for (const auto* other : m_ActiveClothes) {
            for (const auto& shape : other->BlendshapesToEnable) SetBlendShapeWeight(*renderer, shape, Whole);
        }
    }
}

void BodyClothing::SetBlendShapeWeight(Engine::MeshRenderer& renderer, const std::string& shapeName, float weight) {
    renderer.SetBlendWeight(renderer.BlendShapeIndex(shapeName), weight);
}

}  // namespace Trekmont::BodySystem
