#pragma once

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class LongList;
}  // namespace Engine

namespace Hollwick {

class FaceCard;

/// Asks a new player who lives with him, once he has chosen his character. "Nobody" is possible too.
class WifeSelectionMenuUI : public TownPage {
public:
    inline static Engine::Ref<WifeSelectionMenuUI> Instance;

    Engine::Ref<Engine::LongList> people;  // of FaceCards
    Engine::Ref<Engine::Button> aloneButton;

    void GoBack() override {}

    void OnWake() override;

protected:
    void OnOpened() override;

private:
    void Fill(FaceCard& card, int index);
    void Choose(int index);
};

}  // namespace Hollwick
