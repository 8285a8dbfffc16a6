#include "legacy/Game/City/StreetIdentifier.h"

#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Hollwick {

void StreetIdentifier::OnEnable() {
    WhileEnabled(Engine::Localisation::OnSelected, [this](const Engine::Locale&) { Write(); });
    Write();
}

void StreetIdentifier::Write() {
    const auto name = Engine::Localisation::Text("StreetNameTable", "Street" + std::to_string(id));
    if (!name.empty()) Owner().Get<Engine::SolidText>()->SetText(Velmora::ReverseHelperZumo::RTL(name));
}

}  // namespace Hollwick
