/*
 * Builds the crosshair under one manager: a ring, a dot and two sets of four lines. The dot is the
 * manager's default and is left active, while the ring and the sets of lines start inactive. None
 * of the shapes takes the pointer, so the crosshair does not get in the way of clicks.
 */
#include "content/screens/Crosshair.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/CrosshairUI.h"
#include "store/UI/Crosshair/CrosshairManagerUI.h"

namespace Velmora {

using Engine::Rect;
using Engine::Theme;
using Engine::Ui;

namespace {

/// Four lines around the place where a shot may go; `length` outwards.
void AddLines(Engine::SceneObject& parent, const char* name, float size, float length) {
    auto& object = Ui::AddObject(parent, name);
    auto& crosshair = object.Add<Trekmont::UISystem::CrosshairUI>();
    crosshair.m_BaseSize = size;
    crosshair.m_SmallestSize = 4;
    // These are the middles of the left, right, lower and upper edges, as fractions of the
    // parent's size.
    for (const Engine::Vec2 side : {Engine::Vec2(0, 0.5f), {1, 0.5f}, {0.5f, 0}, {0.5f, 1}}) {
        // The left and right sides have y at 0.5, and their lines lie flat. With a length of 15
        // they are 15 by 6, the other two 6 by 15.
        const bool level = side.y == 0.5f;
        auto& line = Ui::AddBox(object, "line",
                                {.fill = Theme::GetColour("textOnDark"),
                                 .radius = 3,
                                 .border = Theme::GetColour("surfaceDark"),
                                 .borderWidth = 1.5f});
        line.takesPointer = false;
        auto& rect = line.Owner().Get<Rect>()->At(side).Sized(level ? length : 6, level ? 6 : length);
        // The pivot is the side mirrored, so a line touches the edge with its inner end and grows
        // outwards. The left side (0, 0.5) gives the pivot (1, 0.5), the right end of that line.
        rect.pivot = Engine::Vec2(1) - side;
    }
    object.SetActive(false);
}

}  // namespace

void AddCrosshair(Engine::SceneObject& page) {
    auto& object = Ui::AddObject(page, "crosshair");
    object.Get<Rect>()->Sized(56, 56);
    auto& group = object.Add<Engine::CanvasGroup>();
    group.blocksPointer = false;
    auto& manager = object.Add<Trekmont::UISystem::CrosshairManagerUI>();
    manager.m_CanvasGroup = group;
    manager.m_CrosshairAlpha = 1;

    auto& ring = Ui::AddObject(object, "circle").Add<Engine::Ring>();
    ring.Owner().Get<Rect>()->Fill();
    ring.colour = Theme::GetColour("textOnDark");
    ring.width = 3;
    ring.takesPointer = false;
    manager.m_crosshairCircle = ring.Owner();
    ring.Owner().SetActive(false);

    auto& dot = Ui::AddBox(object, "dot",
                           {.fill = Theme::GetColour("textOnDark"),
                            .radius = 30,  // round at every size
                            .border = Theme::GetColour("surfaceDark"),
                            .borderWidth = 2});
    dot.takesPointer = false;
    auto& crosshair = dot.Owner().Add<Trekmont::UISystem::CrosshairUI>();
    crosshair.m_BaseSize = 0.4f;
    crosshair.m_SmallestSize = 10;
    manager.m_DefaultCrosshair = crosshair;
    // The dot, the lines of guns and the lines of throws are added in the order of
    // Crosshairs::Kind, which numbers them 0, 1 and 2.
    AddLines(object, "crosshair of guns", 3, 15);
    AddLines(object, "crosshair of throws", 5, 9);
}

}  // namespace Velmora
