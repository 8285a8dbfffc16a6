/*
 * Makes a wall or a floor something to aim at and repaint, by swapping one entry in its renderer's
 * material list. The roller's carry events switch the interaction on and off. Hovering is passed
 * on through static events, and Offer and Painted then take the paint that is to be shown or
 * applied. Only the paint's name is saved; loading looks up the material by that name.
 */
#include "store/Game/PaintingSystem/PaintableArea.h"

#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/PaintingSystem/PaintRollerEvents.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"

namespace Velmora::Game {

using Data::Paint::PaintData;
using Engine::Wording;

PaintableArea::PaintableArea() {
    interactType = Trekmont::InteractionType::Paintable;
    hasFirstButton = false;  // the roller has its own button
}

void PaintableArea::OnWake() {
    meshRenderer = Owner().Get<Engine::MeshRenderer>();
    // Has to be taken before any paint is applied, because SetMaterial falls back to it for a
    // paint without a material.
    original = meshRenderer->SharedMaterials().at(static_cast<std::size_t>(paintMaterialIndex));
    boxCollider = Owner().Get<Engine::BoxCollider>();
    if (auto* parent = Owner().Parent()) parentBoxCollider = parent->Get<Engine::BoxCollider>();
    SetPaintable(false);
}

void PaintableArea::OnEnable() {
    WhileEnabled(PaintRollerEvents::OnPaintRollerCarryStarted, this, &PaintableArea::ActiveInteractable);
    WhileEnabled(PaintRollerEvents::OnPaintRollerCarryStop, this, &PaintableArea::DisableInteractable);
}

void PaintableArea::SetPaintable(bool value) {
    SetInteractionEnabled(value);
    // On furniture the two colliders are switched in opposition, so that one does not block the
    // ray to the other.
    if (!isDynamicPlaceableArea) return;
    if (parentBoxCollider) parentBoxCollider->SetEnabled(!value);
    if (boxCollider) boxCollider->SetEnabled(value);
}

/// Not in a room for sale, which can be seen through its door.
void PaintableArea::ActiveInteractable() {
    if (!inUse || inUse->IsActive()) SetPaintable(true);
}

void PaintableArea::DisableInteractable() {
    if (HoverActive() && outlinableZumo) outlinableZumo->DisableOutline();
    SetPaintable(false);
}

void PaintableArea::OnHoverStart(Trekmont::ICharacter& character) {
    Interactable::OnHoverStart(character);
    OnPaintableAreaHoverStart(*this);
}

void PaintableArea::OnHoverEnd(Trekmont::ICharacter& character) {
    Interactable::OnHoverEnd(character);
    OnPaintableAreaHoverEnd(*this);
}

void PaintableArea::Offer(const PaintData* paint) {
    // The price appears only if painting would change something. A paint that is already on the
    // area shows its title alone.
    const bool isNew = paint && !Wears(*paint);
    SetInteractionText(paint ? paint->Title() : Wording());
    SetDescriptionText(isNew ? Engine::FormatDollars(paint->price) : Wording());
}

void PaintableArea::Painted(const PaintData* paint) {
    if (!paint || Wears(*paint)) return;
    // A free paint skips the purchase. Name and material change only after this line, so a failed
    // purchase leaves the area as it was.
    if (paint->price > 0 && !PlayerDatabase::Instance()->TryBuy(paint->price, false)) return;
    currentPaintName = paint->paintName;
    SetMaterial(*paint);
    // The area now wears this paint, so offering it again removes the price while the player still
    // looks at it.
    Offer(paint);
}

bool PaintableArea::Wears(const PaintData& paint) const {
    // An unpainted area has no name to compare. It counts as wearing a paint that has no material,
    // since that would only give it the original look.
    return currentPaintName.empty() ? !paint.paintMaterial : paint.paintName == currentPaintName;
}

void PaintableArea::SetMaterial(const PaintData& paint) {
    // This is a copy of the list, so the change shows only once it is handed back below.
    auto materials = meshRenderer->SharedMaterials();
    materials.at(static_cast<std::size_t>(paintMaterialIndex)) = paint.paintMaterial ? paint.paintMaterial : original;
    meshRenderer->SetSharedMaterials(std::move(materials));
}

void PaintableArea::LoadMembers(const Engine::ValueList& members) {
    if (members.at(0).Is<std::string>()) SetPaint(members[0].As<std::string>());
}

void PaintableArea::SetPaint(const std::string& name) {
    currentPaintName = name;
    LoadMaterial();
}

void PaintableArea::LoadMaterial() {
    // An empty paint has no material, so this brings back the original one.
    if (currentPaintName.empty()) return SetMaterial({});
    const auto* paint = ContainerManager::Instance->basePaintScriptableObject->GetPaintData(currentPaintName);
    // An unknown name leaves the material alone, but stays in currentPaintName and so goes into
    // the next save.
    if (paint) SetMaterial(*paint);
}

}  // namespace Velmora::Game
