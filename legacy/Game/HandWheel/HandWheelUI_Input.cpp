#include "legacy/Game/HandWheel/HandWheelUI_Input.h"

#include <array>
#include <utility>

namespace Hollwick {
namespace {

using Hub = HandWheelUI_Input;

struct Notices {
    const Hub::Notice* opens = nullptr;
    const Hub::Notice* closes = nullptr;
};

/// In the order of HandTool.
const Notices& NoticesOf(HandTool tool) {
    static const std::array<Notices, 7> all{{{},
                                             {&Hub::OnTabletOpenUIButtonSelected},
                                             {&Hub::OnGarageControlOpenUIButtonSelected, &Hub::OnGarageControlClose},
                                             {&Hub::OnSpongeOpenUIButtonSelected, &Hub::OnSpongeClose},
                                             {&Hub::OnSprayOpenUIButtonSelected, &Hub::OnSprayClose},
                                             {&Hub::OnPaintBrushOpenUIButtonSelected, &Hub::OnPaintBrushClose},
                                             {&Hub::OnExpressionUIButtonSelected, &Hub::OnExpressionClose}}};
    return all.at(static_cast<std::size_t>(tool));
}

}  // namespace

void HandWheelUI_Input::Choose(HandTool tool) {
    const auto before = held;
    CloseAll();
    if (tool == before || tool == HandTool::None) return;
    if (tool != HandTool::Tablet) held = tool;
    NoticesOf(tool).opens->Raise();
}

void HandWheelUI_Input::CloseAll() {
    if (held != HandTool::None) NoticesOf(std::exchange(held, HandTool::None)).closes->Raise();
}

}  // namespace Hollwick
