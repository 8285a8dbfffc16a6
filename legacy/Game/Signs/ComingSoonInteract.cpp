#include "legacy/Game/Signs/ComingSoonInteract.h"

#include <array>

namespace Hollwick {

using Engine::Wording;

void ComingSoonInteract::OnStart() {
    Interactable::OnStart();
    struct Sign {
        Wording name, description;
    };
    static const std::array<Sign, 7> signs = {{
        {{"ComingSoonTable", "ComingSoonInteractText0"}, {"ComingSoonTable", "ComingSoonDescriptionTextWeapon"}},
        {{"ComingSoonTable", "ComingSoonInteractText1"}, {"ComingSoonTable", "ComingSoonDescriptionTextDeer"}},
        {{"ComingSoonTable", "ComingSoonInteractText2"}, {"ComingSoonTable", "ComingSoonDescriptionTextHunterPoster"}},
        {{"ComingSoonTable", "ComingSoonInteractText3"}, {"ComingSoonTable", "ComingSoonDescriptionTextWeaponPoster"}},
        {{"ComingSoonTable", "ComingSoonInteractText4"}, {"ComingSoonTable", "CasinoOwnerCarDescription"}},
        {{"General2", "Accountant"}, {"General2", "AccountantDescription"}},
        {"Boxing", {"ComingSoonTable", "ComingSoonDescriptionTextWeapon"}},
    }};
    const auto& [name, description] = signs.at(static_cast<std::size_t>(type));
    SetInteractionText(name);
    SetDescriptionText("<color=orange>" + description + "</color>");
}

}  // namespace Hollwick
