#include "legacy/Game/Computer/UserIconText.h"

#include "engine/storage/Preferences.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Hollwick {

void UserIconText::OnEnable() {
    const auto name = Engine::Preferences::GetString(PlayerCharacter::NamePreference, "Velmora");
    const auto isGoingOn = [](unsigned char byte) { return (byte & 0xC0) == 0x80; };  // a letter of several bytes
    std::size_t end = name.empty() ? 0 : 1;
    while (end < name.size() && isGoingOn(static_cast<unsigned char>(name[end]))) ++end;
    userIconText->SetText(name.substr(0, end));
}

}  // namespace Hollwick
