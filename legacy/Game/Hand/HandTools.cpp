/*
 * Keeps the hand in line with what the player chose. Take only records the wish; OnFrame compares
 * it with the wieldable in use and asks for a change when they differ.
 */
#include "legacy/Game/Hand/HandTools.h"

#include "engine/scene/Template.h"
#include "framework/Input/Focus.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

using Trekmont::Focus;
using Trekmont::IWieldablesController;

void HandTools::OnEnable() { WhileEnabled(HandWheelUI_Input::OnTaken, this, &HandTools::Take); }

bool HandTools::IsFree() {
    return !Focus::Current->Hidden().crosshair && Focus::Current->Occupation() == Focus::Mode::Normal;
}

void HandTools::Take(const HandToolInfo* tool) {
    // Cleared first, so choosing nothing, or a tool without a hand, leaves the hand empty.
    wanted = nullptr;
    if (!tool || !tool->hand) return;
    // Held rubbish takes precedence in OnFrame and would keep the new tool from appearing.
    if (Trash::Held) Trash::Held->Drop();
    wanted = Made(tool->tool, *tool->hand);
}

HandTools::IWieldable* HandTools::Made(HandTool tool, const Engine::Template& hand) {
    auto& known = made[tool];
    if (!known) known = Module<IWieldablesController>().SpawnWieldable(hand);
    return known.Get();
}

void HandTools::OnFrame() {
    auto& hands = Module<IWieldablesController>();
    // The rubbish hand is kept under HandTool::None.
    auto* next = Trash::Held ? Made(HandTool::None, *trashHand) : wanted.Get();
    // The wish itself is kept, so the tool comes back once the hands are free.
    if (!IsFree()) next = nullptr;
    // During a change nothing is asked for; the next frames try again with the latest wish, so
    // choices made in between are skipped.
    if (hands.ActiveWieldable() != next && !hands.IsEquipping()) hands.TryEquipWieldable(next, 1);
}

}  // namespace Hollwick
