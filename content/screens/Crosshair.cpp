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
                            .radius = 5,
                            .border = Theme::GetColour("surfaceDark"),
                            .borderWidth = 2});
    dot.takesPointer = false;
    auto& crosshair = dot.Owner().Add<Trekmont::UISystem::CrosshairUI>();
    crosshair.m_BaseSize = 1;
    crosshair.m_Images = {dot};
    manager.m_DefaultCrosshair = crosshair;
}

}  // namespace Velmora
