#pragma once

#include "legacy/Game/Tutorial/VisualTutorialType.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

/// As for a player who knows the town already: nothing explains itself.
inline void SkipLessons() {
    using enum Hollwick::VisualTutorialType;
    for (const auto lesson : {Bagaj, Esya, Ev, Garaj, EvKiralama, Temizlik, Yukii})
        Game::PlayerDatabase::Instance()->tutorialData.Seen(lesson) = true;
}

}  // namespace Velmora
