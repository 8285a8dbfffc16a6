#pragma once

#include <vector>

#include "framework/Input/Focus.h"
#include "store/ScriptableObjects/Paint/PaintAreaType.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class CanvasGroup;
class LongList;
}  // namespace Engine
namespace Velmora::Data::Paint {
struct PaintData;
}

namespace Velmora::UI {

class PaintSwatch;

/// The paint store, opened from the roller in the player's hands, and the small panel that shows the chosen paints.
/// Choosing is free; each wall and floor is paid for when it is painted.
class PaintUI : public Game::Computer::UI::ComputerWindowTab {
public:
    using Paint = const Data::Paint::PaintData*;
    inline static Engine::StaticEvent<> OpenPaintStoreEvent;
    inline static Engine::StaticEvent<Paint, Paint> OnClosePaintStore;  // for walls, and for floors

    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::CanvasGroup> selectedDesignsUI_canvasGroup, paintStoreParent_canvasGroup;
    Engine::Ref<Engine::Button> exitButton;
    Engine::Ref<PaintSwatch> wallIconImage, groundIconImage;

    void OpenUI() override;
    void CloseUI() override;
    void OnClickTabButton(int buttonIndex) override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;

private:
    void ActiveSelectedPaintsUI();
    void DisableSelectedPaintsUI();
    void ListWallPaints() { List(wallPaintsList); }
    void ListGroundPaints() { List(groundPaintsList); }
    void List(const std::vector<Paint>& paints);
    void Fill(Engine::SceneObject& row, const Data::Paint::PaintData& paint);
    void ButtonSelected(const Data::Paint::PaintData& paint);
    Paint& Selected(Game::PaintAreaType kind);

    std::vector<Paint> wallPaintsList, groundPaintsList;
    Paint SelectedWallPaintData = nullptr, SelectedGroundPaintData = nullptr;
    Trekmont::Focus::Hold focus;
    bool isOpen = false;
};

}  // namespace Velmora::UI
