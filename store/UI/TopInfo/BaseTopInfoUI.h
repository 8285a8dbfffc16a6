#pragma once

#include <string>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Theme.h"

namespace Engine {
class AudioSource;
class Box;
class Label;
}  // namespace Engine

namespace Velmora::UI::TopUI {

/// Shows the player's money, gems and level, and reports every change at once.
class BaseTopInfoUI : public Engine::Component {
public:
    Engine::Ref<Engine::Label> priceText;
    Engine::Ref<Engine::Label> totalGemText;  // may be none
    Engine::Ref<Engine::Label> levelText;     // may be none, together with its bar
    Engine::Ref<Engine::Box> levelFillImage;
    /// Each is in a bubble with a CanvasGroup, beside a "reason". The bubbles are used in turn.
    std::vector<Engine::Ref<Engine::Label>> addedSkillPointAnimTexts;
    std::string (*writeMoney)(double) = Engine::FormatMoney;
    float yPosMoveValue = -62;  // where a bubble stops, before it moves aside
    Engine::Colour winColor = Engine::Theme::GetColour("positiveOnDark");  // of a balance that has just risen
    Engine::Colour loseColor = Engine::Theme::GetColour("dangerOnDark");
    Engine::Colour pozitiveXpColor = Engine::Theme::GetColour("xpGain");
    Engine::Colour nergativeXpColor = Engine::Theme::GetColour("dangerOnDark");

    virtual void UpdatePriceText(bool playSound, int value);
    virtual void UpdateGemText(bool playSound, int value);
    void AddedNewSkillPoint(int value);
    void UpdateLevelText();

    void OnEnable() override;

private:
    void ShowBalances();
    void ShowChange(Engine::Label& label, const std::string& balance, int change);
    Engine::Colour RestingColour(const Engine::Label& label) const;
    void ShowSkillPointAnimaation(int value);

    std::size_t currentAnimTextIndex = 0;
    Engine::Wording reason;  // of the next change, if it needs one
};

}  // namespace Velmora::UI::TopUI
