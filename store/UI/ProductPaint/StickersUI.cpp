/*
 * Fills one list with either the ready-made or the imported stickers, and passes the chosen
 * picture, angle and width on to the painting hand. Both tabs rebuild `entries` through
 * LoadStickers. The picture that the hand holds, not an index stored here, decides which row looks
 * selected.
 */
#include "store/UI/ProductPaint/StickersUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/PaintingHand.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/UI/ProductPaint/StickerTemplate.h"

namespace Velmora::Game::ProductPaint::UI {

constexpr float Millimetre = 0.001f;

void StickersUI::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    readyMadeButton->OnClick.Add(this, [this] { Show(false); });
    ownButton->OnClick.Add(this, [this] { Show(true); });
    // The hand's sticker is copied, changed and handed back, so a slider leaves its other values
    // as they are.
    rotationSlider->OnChanged.Add(this, [this](float degrees) {
        auto sticker = hand->Sticker();
        sticker.angle = degrees;
        hand->SetSticker(sticker);
    });
    sizeSlider->OnChanged.Add(this, [this](float width) {
        auto sticker = hand->Sticker();
        sticker.width = width * Millimetre;
        hand->SetSticker(sticker);
    });
}

void StickersUI::Show(bool own) {
    showsOwn = own;
    LoadStickers();
}

void StickersUI::ShowImported() {
    Show(true);
    if (entries.empty()) return;
    // LoadStickers may have just taken the first entry, so this choice has to come after it. The
    // last entry counts as the newest.
    OnStickerSelected(entries.size() - 1);
    list->RevealSoon(static_cast<int>(entries.size()) - 1);
}

void StickersUI::LoadStickers() {
    readyMadeButton->SetSelected(!showsOwn);
    ownButton->SetSelected(showsOwn);
    importButton->Owner().SetActive(showsOwn);
    entries.clear();
    const auto& designs = *ProductPaintsManager::Instance;
    if (showsOwn) {
        for (const auto& sticker : designs.paintDatasHolder->importedStickers)
            entries.push_back({sticker->base64.Read(), sticker});
    } else {
        for (const auto& sticker : designs.productPaintSettingsScriptableObject->stickers)
            entries.push_back({sticker.texture});
    }
    list->SetCount(entries.size());
    // The hand keeps metres and the slider millimetres: a width of 0.05 is shown as 50.
    sizeSlider->SetQuietly(hand->Sticker().width / Millimetre);
    // This compares pointers, not image contents, so an imported sticker stays chosen only if
    // Read() returns the same texture object again.
    const auto isChosen = [this](const Entry& entry) { return entry.picture == hand->Sticker().picture; };
    if (entries.empty()) hand->TakeSticker(nullptr);
    else if (std::ranges::none_of(entries, isChosen)) OnStickerSelected(0);
}

void StickersUI::Fill(Engine::SceneObject& row, int index) {
    const auto& entry = entries[static_cast<std::size_t>(index)];
    const auto& sticker = *row.Get<StickerTemplate>();
    sticker.image->texture = entry.picture;
    sticker.button->SetSelected(entry.picture == hand->Sticker().picture);
    // A row can be filled again for another entry, so its handler is set instead of added to the
    // former ones.
    sticker.button->OnClick.Set(this, [this, index] { OnStickerSelected(static_cast<std::size_t>(index)); });
    sticker.removeButton->Owner().SetActive(entry.ImportedStickerData != nullptr);
    // The captured shared pointer keeps the data alive while the removal drops it from the holder
    // and from `entries`. It is null for a ready-made sticker, whose button is hidden for that
    // reason.
    sticker.removeButton->OnClick.Set(this, [this, own = entry.ImportedStickerData] { RemoveButtonClick(*own); });
}

/// A new one is upright.
void StickersUI::OnStickerSelected(std::size_t entry) {
    rotationSlider->SetQuietly(0);
    hand->TakeSticker(entries[entry].picture);
    // Comes after TakeSticker, because Fill marks the row whose picture the hand holds by then.
    list->Refresh();
}

void StickersUI::RemoveButtonClick(const ImportedStickersData& sticker) {
    ProductPaintsManager::Instance->paintDatasHolder->RemoveImportedSticker(sticker.ID);
    LoadStickers();
}

}  // namespace Velmora::Game::ProductPaint::UI
