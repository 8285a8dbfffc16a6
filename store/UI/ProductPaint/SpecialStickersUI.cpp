#include "store/UI/ProductPaint/SpecialStickersUI.h"

#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/PictureFile.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/UI/ProductPaint/PictureDialog.h"
#include "store/UI/ProductPaint/StickersUI.h"

namespace Velmora::Game::ProductPaint::UI {

void SpecialStickersUI::OnWake() { stickers->importButton->OnClick.Add(this, &SpecialStickersUI::ImportImage); }

void SpecialStickersUI::ImportImage() {
    PictureDialog::Load(*this, [this](const auto& file) {
        auto& designs = *ProductPaintsManager::Instance->paintDatasHolder;
        if (designs.importedStickers.size() >= MostStickers) {
            return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
                {"General2", "You can't upload more stickers"}, true);
        }
        constexpr float Width = 256;  // saved with the game, so no larger than needed
        // The studio waits for the file, because this page closes when the player chooses another tool.
        PictureFile::Read(*PaintScene::Instance, file, Width, [this, &designs](const auto& picture) {
            designs.AddNewImportedSticker(PaintedPicture(picture));
            stickers->ShowImported();
        });
    });
}

}  // namespace Velmora::Game::ProductPaint::UI
