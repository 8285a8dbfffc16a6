/*
 * Draws one entry of the bus menu and sells the ride to its station. ShowFor runs when a stop
 * opens the menu and notes whether this entry is that stop; the click handler relies on the note.
 * A click on another station goes to ActionTeleport, which takes the money and moves the player.
 */
#include "legacy/Game/City/StationUIButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/City/TeleportHolder.h"
#include "legacy/Game/City/TeleportPlayerBehaviour.h"

namespace Hollwick {

void StationUIButton::OnWake() {
    button->OnClick.Add(this, [this] {
        // IsOpen turns false as soon as the ride covers the picture, so more clicks during the
        // ride cost nothing.
        const bool isOnTheWay = !teleportButton->teleportHolder->IsOpen();  // one ticket buys one ride
        if (!currentStationThis && !isOnTheWay) teleportButton->ActionTeleport(busstopTicketPrice);
    });
}

void StationUIButton::ShowFor(const TeleportPlayerBehaviour& here) {
    currentStationThis = teleportButton == &here;
    button->SetSelected(currentStationThis);
    const auto accent = Engine::Theme::GetColour("accent"), white = Engine::Theme::GetColour("surfaceRaised"),
               chosen = Engine::Theme::GetColour("selected");
    mark->style.fill = currentStationThis ? white : accent;
    mark->style.border = chosen;
    mark->style.borderWidth = currentStationThis ? 3 : 0;
    core->style.fill = currentStationThis ? chosen : white;
    priceText->colour = currentStationThis ? chosen : white;
    if (currentStationThis) priceText->SetText({"General", "You are here"});
    else priceText->SetText(Engine::FormatDollars(busstopTicketPrice));
}

}  // namespace Hollwick
