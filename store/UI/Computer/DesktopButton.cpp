/*
 * Gives a desktop icon the name, picture and colours of its application, and the window it stands
 * for.
 */
#include "store/UI/Computer/DesktopButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/UI/Computer/ComputerDesktop.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Velmora::Game::Computer::UI {

void DesktopButton::Init(const ComputerDesktop& application) {
    buttonTextMesh->SetText(Engine::Wording(application.nameLocalizeTableName, application.nameLocalizeEntryName));
    iconImage->icon = application.icon;
    tile->style.fill = application.colour;
    // A quarter of the way to black, so the edge is a darker shade of the tile: a channel of 0.8
    // becomes 0.6.
    tile->style.edge = Engine::Colour::Lerp(application.colour, Engine::Colour(0, 0, 0), 0.25f);
    iconImage->colour = application.iconColour;
    window = application.panel;
    UpdateNotifity();
}

}  // namespace Velmora::Game::Computer::UI
