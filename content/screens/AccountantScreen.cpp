#include "content/screens/AccountantScreen.h"

#include <string>

#include "content/people/PersonLook.h"
#include "content/screens/FaceCards.h"
#include "content/screens/TownPages.h"
#include "engine/render/Texture.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/OfficeWorker/AccountantUI.h"

namespace Velmora {

void AddAccountantScreen(Engine::SceneObject& screen) {
    const auto made = TownPages::Add<Hollwick::AccountantUI>(screen, "accountants", {"Office", "Office staff"});
    const std::string look = std::to_string(LookOf("StreetCollector"));
    made.page.collectorPortrait.texture = Engine::Texture::Load("ui/people/" + look + ".png");
    made.page.list = AddFaceCards(made.content, "applicants");
}

}  // namespace Velmora
