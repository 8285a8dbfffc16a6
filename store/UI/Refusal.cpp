#include "store/UI/Refusal.h"

#include "engine/core/Static.h"
#include "engine/scene/Time.h"
#include "engine/ui/Theme.h"
#include "framework/UISystem/MessageDisplayerUI.h"

namespace Velmora::UI {
namespace {

struct Answer {
    std::string entry;
    double until = 0;  // it is on the screen
};
Engine::Static<Answer> last;

}  // namespace

void Refusal::Say(const std::string& entry, bool playWarningSound) {
    const double now = Engine::Time::Now();
    if (last->entry == entry && now < last->until) return;
    *last = {entry, now + Engine::Theme::GetSize("duration.toastStay")};
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", entry},
                                                                       playWarningSound);
}

}  // namespace Velmora::UI
