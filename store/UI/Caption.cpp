#include "store/UI/Caption.h"

#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"

namespace Velmora::UI {

using Engine::Wording;

Wording Caption::Level(int level) { return Wording("VelmoraGeneralTable", "Level") + " " + std::to_string(level); }

void Caption::ShowStock(Engine::Label& label, int stock, int coming) {
    const std::string here = std::to_string(stock - coming);
    const auto count =
        coming == 0 ? Wording(here) : Wording("VelmoraGeneralTable", "OnTheWay", {here, std::to_string(coming)});
    label.SetText(Wording("VelmoraGeneralTable", "Stock:") + " " + count);
    label.colour = Engine::Theme::GetColour(stock == 0 ? "danger" : "textMuted");
}

}  // namespace Velmora::UI
