/*
 * Adds the accountants page to a screen and gives its component the list of face cards, which is
 * built inside the page's content.
 */
#include "content/screens/AccountantScreen.h"

#include "content/screens/FaceCards.h"
#include "content/screens/TownPages.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/OfficeWorker/AccountantUI.h"

namespace Velmora {

void AddAccountantScreen(Engine::SceneObject& screen) {
    const auto made = TownPages::Add<Hollwick::AccountantUI>(screen, "accountants", {"Office", "Office staff"});
    made.page.list = AddFaceCards(made.content, "applicants");
}

}  // namespace Velmora
