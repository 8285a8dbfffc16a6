/*
 * Gives a sign its name and its orange description at the start, both looked up by the number of
 * its type.
 */
#include "legacy/Game/Signs/ComingSoonInteract.h"

#include <array>
#include <string>

namespace Hollwick {

using Engine::Wording;

void ComingSoonInteract::OnStart() {
    Interactable::OnStart();
    struct Sign {
        Wording name, description;
    };
    // The rows must keep the order of ComingSoonType, whose number is the index: CasinoCar, 4,
    // takes the fifth row. The table is built once and shared by all signs.
    static const std::array<Sign, 7> signs = {{
        {{"ComingSoonTable", "ComingSoonInteractText0"}, {"ComingSoonTable", "ComingSoonDescriptionTextWeapon"}},
        {{"ComingSoonTable", "ComingSoonInteractText1"}, {"ComingSoonTable", "ComingSoonDescriptionTextDeer"}},
        {{"ComingSoonTable", "ComingSoonInteractText2"}, {"ComingSoonTable", "ComingSoonDescriptionTextHunterPoster"}},
        {{"ComingSoonTable", "ComingSoonInteractText3"}, {"ComingSoonTable", "ComingSoonDescriptionTextWeaponPoster"}},
        {{"ComingSoonTable", "ComingSoonInteractText4"}, {"ComingSoonTable", "CasinoOwnerCarDescription"}},
        {{"General2", "Accountant"}, {"General2", "AccountantDescription"}},
        {"Boxing", {"ComingSoonTable", "ComingSoonDescriptionTextWeapon"}},
    }};
    const auto kind = static_cast<std::size_t>(type);
    // A type past the table, such as 7, gets the name entry ComingSoonInteractText7 and no
    // description. A negative one becomes huge in the cast and ends here too.
    if (kind >= signs.size())
        return SetInteractionText({"ComingSoonTable", "ComingSoonInteractText" + std::to_string(kind)});
    const auto& [name, description] = signs[kind];
    SetInteractionText(name);
    SetDescriptionText("<color=orange>" + description + "</color>");
}

}  // namespace Hollwick
