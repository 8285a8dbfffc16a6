#include "store/UI/Caption.h"

#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"

namespace Velmora::UI {

using Engine::Wording;

Wording Caption::Level(int level) { return Wording("VelmoraGeneralTable", "Level") + " " + std::to_string(level); }

void Caption::ShowStock(Engine::Label& label, int stock) {
    label.SetText(Wording("VelmoraGeneralTable", "Stock:") + " " + std::to_string(stock));
    label.colour = Engine::Theme::GetColour(stock == 0 ? "danger" : "textMuted");
}

}  // namespace Velmora::UI
