/*
 * Draws the card of one worker as locked, active or neither, which reads as passive. Show sets
 * each part for every state, so the same card can be shown again after hiring or dismissal.
 */
#include "store/UI/Computer/WorkersUI_Template.h"

#include <array>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/Game/Office/Workers/StaffPhotographer.h"
#include "store/ScriptableObjects/Workers/WorkerData.h"
#include "store/UI/Caption.h"

namespace Velmora::Game::Computer::UI {

using Engine::Theme;
using Engine::Wording;
using Velmora::UI::Caption;

void WorkersUI_Template::Show(int index, const Data::WorkerData& worker, State state) {
    constexpr std::array Grounds{"#F7D9A8", "#F2C9C2", "#CFE0D3", "#CBDCEB"};
    const bool isLocked = state == State::Locked, isActive = state == State::Active;
    // The four grounds repeat along the list: index 5 takes 5 % 4 = 1, the second colour.
    const auto colour = Engine::Colour::FromHex(Grounds[static_cast<std::size_t>(index) % Grounds.size()]);
    ground->style.fill = isLocked ? Theme::GetColour("surfaceSunken") : colour;
    canvasGroup->alpha = isLocked ? 0.5f : 1;
    worker.portrait.ShowIn(*portrait);
    // The stored portrait is set first and stays if there is no photographer or no photo;
    // otherwise the photo replaces its texture.
    if (const auto& photographer = StaffPhotographer::Instance)
        if (const auto photo = photographer->PortraitOf(worker)) portrait->texture = photo;
    nameText->SetText(Wording("StaffNames", worker.name));
    salaryText->SetText(Engine::FormatDollars(worker.dailySalary));
    numberText->SetText("#" + std::to_string(index + 1));
    levelText->SetText(Caption::Level(worker.unlockLevel));
    // The label's parent is switched, so what surrounds the text goes with it. Level and status
    // exclude each other.
    levelText->Owner().Parent()->SetActive(isLocked);
    statusText->SetText(isActive ? Wording("General2", "ACTIVE") : Wording("General2", "PASSIVE"));
    statusText->Owner().Parent()->SetActive(!isLocked);
    statusDot->style.fill = Theme::GetColour(isActive ? "positiveOnDark" : "accent");
    // Either the hire or the dismissal button is visible. A locked worker keeps the hire button,
    // but it can't be used.
    hireButton->Owner().SetActive(!isActive);
    hireButton->SetInteractable(!isLocked);
    dismissalButton->Owner().SetActive(isActive);
}

}  // namespace Velmora::Game::Computer::UI
