/*
 * Builds the hints for the open pack, a column at the top left of its page, and hands them to a
 * TMQControlsUI together with the hints for walking. Dragging half has two hints, one with a key
 * and one with an icon. PartsForDevice is told which of them belongs to keys and which to thumbs.
 */
#include "content/screens/ControlHints.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/BehindMessages.h"
#include "framework/UISystem/TMQControlsUI.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/PartsForDevice.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Ui;

namespace {

SceneObject& AddLine(SceneObject& parent, const char* name, float spacing, float height) {
    auto& line = Ui::Row(parent, name, spacing);
    line.Get<Stack>()->fits = true;
    line.Get<Rect>()->Sized(0, height);
    return line;
}

/// Without an icon there is a key.
SceneObject& AddHint(SceneObject& line, const char* icon, const char* entry) {
    // The entry serves twice: as the name of the object and as the key in the table "General1".
    auto& hint = AddLine(line, entry, 8, 24);
    if (icon) Ui::AddIcon(hint, "icon", icon, 22, "textOnDarkMuted");
    Ui::AddLabel(hint, "text", {"General1", entry}, 16, "textOnDarkMuted", false);
    return hint;
}

}  // namespace

void AddControlHints(SceneObject& pack, std::vector<Engine::Ref<SceneObject>> walking) {
    // The result is dereferenced at once, so the pack needs its "page" before this is called.
    auto& hints = Ui::Column(*pack.FindDeep("page"), "hints", 0);
    hints.Get<Rect>()->At({0, 1}, {408, -16}).Sized(600, 56);
    hints.Get<Stack>()->across = Stack::Place::Start;
    hints.Add<Trekmont::UISystem::BehindMessages>();
    auto& dragging = AddLine(hints, "dragging", 26, 32);
    AddHint(dragging, "hand", "Drag to move");
    auto& half = AddHint(dragging, nullptr, "Drag half");
    KeyCap::Add(half).keys = {Engine::KeyCode::LeftControl};
    auto& halfByThumb = AddHint(dragging, "clock", "Hold to drag half");
    auto& dress = hints.Add<PartsForDevice>();
    dress.forKeys = {half};
    dress.forThumbs = {halfByThumb};
    AddHint(hints, "pack", "Press twice to put away");
    auto& controls = pack.Add<Trekmont::UISystem::TMQControlsUI>();
    // The list came by value, so it can be moved from here.
    controls.m_GeneralControls.CorrespondingControls = std::move(walking);
    controls.m_InventoryControls.CorrespondingControls = {hints};
}

}  // namespace Velmora
