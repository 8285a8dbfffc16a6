#pragma once

#include "legacy/Game/Tutorial/VisualTutorialType.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

/// Marks all lessons as seen, as for a player who knows the town already.
inline void SkipLessons() {
    using enum Hollwick::VisualTutorialType;
    for (const auto lesson : {Bagaj, Esya, Ev, Garaj, EvKiralama, Temizlik, Yukii})
        Game::PlayerDatabase::Instance()->tutorialData.Seen(lesson) = true;
}

}  // namespace Velmora
