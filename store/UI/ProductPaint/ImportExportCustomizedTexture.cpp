/*
 * Links the import and export buttons to the file dialog: a chosen file is read and handed to the
 * paint scene as the model's texture, or the scene's picture is written to it.
 */
#include "store/UI/ProductPaint/ImportExportCustomizedTexture.h"

#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PictureFile.h"
#include "store/UI/ProductPaint/PictureDialog.h"

namespace Velmora::Game::ProductPaint::UI {

void ImportExportCustomizedTexture::OnWake() {
    importButton->OnClick.Add(this, &ImportExportCustomizedTexture::ImportImage);
    exportButton->OnClick.Add(this, &ImportExportCustomizedTexture::SaveTexture);
}

void ImportExportCustomizedTexture::ImportImage() {
    constexpr float Width = 1024;  // width of the pictures that the studio paints on
    PictureDialog::Load(*this, [this](const auto& file) {
        PictureFile::Read(*this, file, Width,
                          [](const auto& picture) { PaintScene::Instance->LoadModelTexture(picture); });
    });
}

void ImportExportCustomizedTexture::SaveTexture() {
    PictureDialog::Save(*this, "Screenshot.png", [this](const auto& file) {
        // The picture is fetched when the file has been chosen, not when the dialog opens. If
        // there is none, nothing is written.
        if (const auto picture = PaintScene::Instance->Picture()) PictureFile::Write(*this, file, *picture);
    });
}

}  // namespace Velmora::Game::ProductPaint::UI
