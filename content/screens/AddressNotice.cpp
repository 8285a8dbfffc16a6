/*
 * Builds a hidden-until-needed dialog with an explanation, an address and a copy button.
 * Web::OnNotOpened supplies the address and shows the panel, and the button then puts the label's
 * text on the clipboard.
 */
#include "content/screens/AddressNotice.h"

#include "content/screens/ScreenParts.h"
#include "engine/app/Clipboard.h"
#include "engine/scene/SceneObject.h"
#include "engine/services/Web.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/PanelUI.h"

namespace Velmora {

void AddAddressNotice(Engine::SceneObject& canvas) {
    using Engine::Ui;
    const auto dialog = ScreenParts::AddDialog(canvas, "address notice", "No browser", {600, 304});
    auto& column = Ui::Column(dialog.content, "column", 14);
    column.Get<Engine::Rect>()->Fill();
    auto& text = ScreenParts::AddText(column, "No browser text", 20, "textOnDark", false);
    text.wraps = true;
    auto& address = Ui::AddLabel(column, "address", "", 22, "accent");
    address.smallestSize = 14;
    address.alignVertical = Engine::AlignVertical::Top;
    address.Owner().Add<Engine::StackItem>().grow = 1;
    auto& copy = ScreenParts::AddButton(column, Engine::ControlStyle::Primary, "Copy address");
    copy.Owner().Get<Engine::Rect>()->Sized(0, 60);
    copy.OnClick.Add(&copy, [&copy, &address] {
        Engine::Clipboard::SetText(address.Text());
        copy.SetText({"Menu", "Copied"});
    });
    // The panel is captured by itself because `dialog` is a local that is gone by the time the
    // event fires.
    Engine::Web::OnNotOpened.Add(&dialog.panel, [&copy, &address, &panel = dialog.panel](const auto& page) {
        address.SetText(page);
        // Puts the caption back, which an earlier copy may have left at "Copied".
        copy.SetText({"Menu", "Copy address"});
        panel.Show(true);
    });
}

}  // namespace Velmora
