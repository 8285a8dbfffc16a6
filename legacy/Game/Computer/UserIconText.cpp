/*
 * Reads the stored name when enabled, so a changed name shows after the next enabling; with none
 * stored, it shows V.
 */
#include "legacy/Game/Computer/UserIconText.h"

#include "engine/storage/Preferences.h"
#include "engine/text/Utf8.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Hollwick {

void UserIconText::OnEnable() {
    const auto name = Engine::Preferences::GetString(PlayerCharacter::NamePreference, "Velmora");
    userIconText->SetText(std::string(Engine::Utf8::First(name, 1)));
}

}  // namespace Hollwick
