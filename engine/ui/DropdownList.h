#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {

class Button;
class Dropdown;

/// The open list of a dropdown. It covers the whole canvas, so that a press beside it only closes it. Arrow keys mark
/// another row, and Return takes it.
class DropdownList : public Component, public IPointerListener {
public:
    static SceneObject& Add(SceneObject& canvas, Dropdown& dropdown);
    void OnPointerDown(PointerEvent&) override;
    void OnFrame() override;

private:
    void Mark(std::size_t row);

    Ref<Dropdown> dropdown;
    std::vector<Ref<Button>> rows;
    std::size_t marked = 0;
};

}  // namespace Engine
