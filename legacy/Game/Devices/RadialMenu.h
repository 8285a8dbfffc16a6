#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "engine/ui/Pointing.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Graphic;
class Label;
}  // namespace Engine

namespace Hollwick {

/// Choices in a ring, in the middle of their page. Pointing is enough to select one, and lifting the finger takes it.
class RadialMenu : public Engine::Component, public Engine::IPointerListener {
public:
    struct PieceRing {
        Engine::Ref<Engine::Graphic> background;
        Engine::Ref<Engine::SceneObject> icon;
        Engine::Ref<Engine::Label> note;
        std::string name;  // an entry of the ring's text table, shown in the middle

        void Select() const { Show(true); }
        void DeSelect() const { Show(false); }

    private:
        void Show(bool isSelected) const;
    };
    std::vector<PieceRing> ringPieces;  // the first begins at the right, the others follow anticlockwise
    Engine::Ref<Engine::Label> nameText, noteText;
    Engine::Wording question;                // shown until one of them is pointed at
    Engine::Ref<Engine::SceneObject> arrow;  // from the middle to where the player points
    std::string table;
    Trekmont::SoundPlayer hoverSound;

    Engine::Event<int> OnChosen;

    /// Which piece lies in that direction from the middle; x right, y up.
    int GetActiveElement(Engine::Vec2 direction) const;

    void OnEnable() override;
    void OnFrame() override;
    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    static float NormalizeAngle(float degrees);
    /// In units; x right, y up.
    Engine::Vec2 FromMiddle(Engine::Vec2 screenPoint) const;
    /// Which piece lies that far from the middle; -1 beside the ring.
    int PieceAt(Engine::Vec2 fromMiddle) const;
    void HighlightActiveElement(int piece);

    int selection = -1;
};

}  // namespace Hollwick
