#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {

class Dropdown;

/// The open list of a dropdown. It covers the whole canvas, so that a press beside it only closes it.
class DropdownList : public Component, public IPointerListener {
public:
    static SceneObject& Add(SceneObject& canvas, Dropdown& dropdown);
    void OnPointerDown(PointerEvent&) override;
    void OnFrame() override;

private:
    Ref<Dropdown> dropdown;
};

}  // namespace Engine
