/*
 * Draws two stacked panes with ImGui: a tree of all scenes' objects, and below it the editable
 * state of the one last clicked. The halves share only `chosen`, which a click in the tree sets
 * and the lower pane reads later in the same frame. Values are read from the object anew each
 * frame and written back only when a widget reports a change.
 */
#include "engine/console/ObjectPanel.h"

#include <imgui/imgui.h>

#include "engine/core/TypeName.h"
#include "engine/scene/Scenes.h"

namespace Engine {

void ObjectPanel::Draw() {
    ImGui::BeginChild("tree", {0, ImGui::GetContentRegionAvail().y * 0.6f}, true);
    for (auto* scene : Scenes::All()) {
        const auto& title = scene->Name().empty() ? "(no scene)" : scene->Name();
        if (!ImGui::CollapsingHeader(title.c_str(), ImGuiTreeNodeFlags_DefaultOpen)) continue;
        // By index, because switching an object may add others.
        for (std::size_t i = 0; i < scene->Roots().size(); ++i) DrawBranch(*scene->Roots()[i]);
    }
    // ImGui wants EndChild after each BeginChild, whatever BeginChild returned.
    ImGui::EndChild();
    ImGui::BeginChild("object", {0, 0}, true);
    if (auto* object = chosen.Get()) DrawChosen(*object);
    ImGui::EndChild();
}

void ObjectPanel::DrawBranch(SceneObject& object) {
    ImGuiTreeNodeFlags flags = ImGuiTreeNodeFlags_OpenOnArrow | ImGuiTreeNodeFlags_SpanAvailWidth;
    if (object.ChildCount() == 0) flags |= ImGuiTreeNodeFlags_Leaf;
    if (chosen == &object) flags |= ImGuiTreeNodeFlags_Selected;
    // All rows carry the label "branch", so the pushed number is what tells their open and clicked
    // states apart.
    ImGui::PushID(object.InstanceId());
    ImGui::PushStyleColor(ImGuiCol_Text, ImGui::GetColorU32(object.IsActive() ? ImGuiCol_Text : ImGuiCol_TextDisabled));
    const bool open = ImGui::TreeNodeEx("branch", flags, "%s", object.name.c_str());
    ImGui::PopStyleColor();
    // This asks about the item drawn last, so it must come before the children are drawn.
    if (ImGui::IsItemClicked()) chosen = &object;
    if (open) {
        for (std::size_t i = 0; i < object.ChildCount(); ++i) DrawBranch(object.Child(i));
        // An open node has pushed a level, leaves included, so the pop belongs inside this branch.
        ImGui::TreePop();
    }
    ImGui::PopID();
}

void ObjectPanel::DrawChosen(SceneObject& object) {
    bool active = object.ActiveSelf();
    if (ImGui::Checkbox(object.name.c_str(), &active)) object.SetActive(active);
    ImGui::SameLine();
    ImGui::TextDisabled("layer %d, number %d", object.Layer(), object.InstanceId());

    Vec3 place = object.LocalPosition();
    // The widget edits three floats in a row, starting at x.
    if (ImGui::DragFloat3("place", &place.x, 0.01f)) object.SetLocalPosition(place);
    Vec3 turn = object.LocalEuler();
    if (ImGui::DragFloat3("turn", &turn.x, 0.5f)) object.SetLocalEuler(turn);
    Vec3 scale = object.LocalScale();
    if (ImGui::DragFloat3("scale", &scale.x, 0.01f)) object.SetLocalScale(scale);

    ImGui::Separator();
    for (std::size_t i = 0; i < object.Components().size(); ++i) {
        auto& component = *object.Components()[i];
        // Two components of one type have the same label; the number keeps their checkboxes apart.
        ImGui::PushID(component.InstanceId());
        bool enabled = component.Enabled();
        if (ImGui::Checkbox(ShortTypeName(typeid(component)).c_str(), &enabled)) component.SetEnabled(enabled);
        ImGui::PopID();
    }
}

}  // namespace Engine
