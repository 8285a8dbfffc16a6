#include "content/screens/ControlHints.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/BehindMessages.h"
#include "framework/UISystem/TMQControlsUI.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Ui;

namespace {

void AddHint(SceneObject& row, const char* icon, const char* entry) {
    auto& hint = Ui::Row(row, entry, 8);
    hint.Get<Stack>()->fits = true;
    Ui::AddIcon(hint, "icon", icon, 22, "textOnDarkMuted");
    Ui::AddLabel(hint, "text", {"General1", entry}, 16, "textOnDarkMuted", false);
}

}  // namespace

void AddControlHints(SceneObject& pack, std::vector<Engine::Ref<SceneObject>> walking) {
    auto& row = Ui::Row(*pack.FindDeep("page"), "hints", 26);
    row.Get<Rect>()->At({0, 1}, {408, -32}).Sized(0, 24);
    row.Get<Stack>()->fits = true;
    row.Add<Trekmont::UISystem::BehindMessages>();
    AddHint(row, "hand", "Drag to move");
    AddHint(row, "pack", "Press twice to put away");
    auto& controls = pack.Add<Trekmont::UISystem::TMQControlsUI>();
    controls.m_GeneralControls.CorrespondingControls = std::move(walking);
    controls.m_InventoryControls.CorrespondingControls = {row};
}

}  // namespace Velmora
