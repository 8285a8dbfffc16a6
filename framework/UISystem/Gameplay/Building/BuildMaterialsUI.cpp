/*
 * Shows what the structure in view still needs, in materials or money, with a button to cancel it.
 * The structure detector's event only stores the site; each interface update reads it afresh while
 * the panel is wanted, so amounts and position follow without further events. The same update
 * moves the alpha towards its target, which is 1 only for a site with its preview enabled and
 * while the survival book isn't being inspected.
 */
#include "framework/UISystem/Gameplay/Building/BuildMaterialsUI.h"

#include "engine/app/Application.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/BuildablePreview.h"
#include "framework/Building/IStructureDetector.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"

namespace Trekmont::UISystem {

using BuildingSystem::BuildablePreview;
using Engine::Vec2;

void BuildMaterialsUI::OnAttachment() {
    m_SurvivalBook = GetModule<IWieldableSurvivalBookHandler>();
    m_StructureManager = GetModule<IStructureDetector>();
    m_StructureManager->onStructureChanged.Add(this, &BuildMaterialsUI::OnStructureInViewChanged);
    // Takes over a structure that is in view already, without waiting for the next change.
    OnStructureInViewChanged(m_StructureManager->StructureInView());
    cancelButton->OnClick.Add(this, [this] { m_StructureManager->CancelStructureInView(); });
}

void BuildMaterialsUI::OnStructureInViewChanged(BuildablePreview* preview) { m_Site = preview; }

void BuildMaterialsUI::OnInterfaceUpdate() {
    const bool readsBook = m_SurvivalBook && m_SurvivalBook->InspectionActive();
    m_TargetAlpha = m_Site && m_Site->PreviewEnabled() && !readsBook ? 1.0f : 0.0f;
    if (m_TargetAlpha > 0) {
        SetBuildRequirementsInfo(*m_Site);
        SetBuildRequirementsPosition(*m_Site);
    } else {
        // The button goes at once, while the rest fades out with its last text and place.
        cancelButton->Owner().SetActive(false);
    }
    // At the default speed of 5 a full fade takes 1/5 s.
    m_CanvasGroup->alpha =
        Engine::MoveTowards(m_CanvasGroup->alpha, m_TargetAlpha, Engine::Time::Delta() * m_AlphaLerpSpeed);
}

/// Never over the middle, where a prompt may stand.
void BuildMaterialsUI::SetBuildRequirementsPosition(const BuildablePreview& preview) {
    // Both distances are multiplied by the canvas scale before use: at scale 2 the panel is wanted
    // 520 pixels from the centre of the preview, not 260.
    constexpr Vec2 Beside{260, -20};
    constexpr float FromMiddle = 250;
    const auto centre = Engine::Camera::WorldToScreen(preview.PreviewCenter());
    const float scale = Engine::Canvas::Scale();
    const Vec2 screen = Engine::Application::ScreenPixels();
    // When the camera gives no screen point for the preview, the right edge at half height is
    // asked for instead.
    const Vec2 place = centre ? Vec2(*centre) + Beside * scale : Vec2(screen.x, screen.y / 2);
    const Vec2 size = Owner().Get<Engine::Rect>()->LayoutSize() * scale;
    // Only this part of the screen may be used. On a screen 1920 pixels wide at scale 1 it starts
    // at 960 + 250 = 1210.
    const Engine::Area right{{screen.x / 2 + FromMiddle * scale, 0}, screen};
    const auto free = ReservedScreenArea::NearestFree(place, size, ReservedScreenArea::Rank::Floating, right);
    // With no free place the panel stays where it was.
    if (free) PositionAtScreenPoint(Owner(), *free);
}

void BuildMaterialsUI::SetBuildRequirementsInfo(const BuildablePreview& preview) {
    const auto* piece = preview.buildable.Get();
    const auto name = piece ? piece->PlaceableName() : Engine::Wording();
    const auto pieces = preview.UnfinishedPieces();  // the materials are for all of them
    // The named piece counts as one of them: three unfinished pieces give the name and "+2".
    pieceName->SetText(pieces > 1 ? name + " +" + std::to_string(pieces - 1) : name);
    // Without a known piece there is nothing to forbid cancelling, so the button stays.
    const bool canCancel = !piece || !piece->disableCancelButton;
    cancelButton->Owner().SetActive(canCancel);
    const Engine::Wording remove("KeyboardManagement", "Remove", {std::to_string(pieces)});
    cancelButton->SetText(remove);
    cancelText->SetText(canCancel ? remove : Engine::Wording());
    const bool forMoney = preview.IsRequirementMoney();
    m_BuildMoney.m_Root->SetActive(forMoney && piece->buyPrice > 0);
    if (forMoney) m_BuildMoney.m_Amount->SetText(Engine::FormatNumber(piece->buyPrice, "#,##0"));
    const auto needed = forMoney ? BuildablePreview::Requirements() : preview.GetAllBuildRequirements();
    // With two requirements and four lines, the first two are filled and the others hidden, which
    // also clears away lines of an earlier site.
    for (std::size_t i = 0; i < m_MaterialDisplayers.size(); ++i) {
        m_MaterialDisplayers[i].m_Root->SetActive(i < needed.size());
        if (i < needed.size()) Display(m_MaterialDisplayers[i], needed[i]);
    }
}

void BuildMaterialsUI::Display(const BuildMaterialUI& line, const BuildingSystem::BuildRequirement& requirement) {
    const auto* material = BuildMaterialsDatabase::GetBuildingMaterialById(requirement.BuildingMaterialId());
    if (!material) return;
    line.m_Icon->icon = material->m_Icon;
    line.m_Amount->SetText(std::to_string(requirement.CurrentAmount()) + "/" +
                           std::to_string(requirement.RequiredAmount()));
    // The colour follows IsCompleted(), not the two numbers in the text.
    line.m_Amount->colour = Engine::Theme::GetColour(requirement.IsCompleted() ? "positiveOnDark" : "textOnDark");
}

}  // namespace Trekmont::UISystem
