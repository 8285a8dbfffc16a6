/*
 * Shows the pictures in the screenshot folder and lets the player delete them. Opening the page
 * lists the files without reading them, and PictureOf loads each texture when it is first needed.
 * Select sets the chosen index, the large picture and the list together, and deleting goes through
 * it too. Closing the page drops the list and its textures.
 */
#include "legacy/Game/Computer/PhotosPanelUI.h"

#include <algorithm>

#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Folder.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Computer/PhotoEmptySlot.h"
#include "legacy/Utility/ScreenShotUtility.h"

namespace Hollwick {

using Velmora::ScreenShotUtility;

void PhotosPanelUI::OnWake() {
    list->fill = [this](Engine::SceneObject& cell, int entry) { Fill(cell, entry); };
    deleteButton->OnClick.Add(this, &PhotosPanelUI::DeleteImage);
}

void PhotosPanelUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    LoadPictues();
    Select(0);
}

/// Forgets what was read: files may change until next time.
void PhotosPanelUI::CloseUI() {
    ComputerWindowTab::CloseUI();
    photos.clear();
    photo->texture = nullptr;
}

void PhotosPanelUI::LoadPictues() {
    photos.clear();
    std::error_code missing;
    std::vector<std::pair<std::filesystem::file_time_type, Engine::Files::Path>> found;
    // With the error code, a folder that can't be opened gives an empty loop instead of an
    // exception, and the page then says that there are no photos.
    for (const auto& entry : std::filesystem::directory_iterator(ScreenShotUtility::Folder(), missing)) {
        const auto ending = entry.path().extension();
        if (ending == ".jpg" || ending == ".png") found.emplace_back(entry.last_write_time(missing), entry.path());
    }
    // Compares the time first and then the path, both descending: the newest comes first, and
    // files of the same time still have a fixed order.
    std::ranges::sort(found, std::greater());
    for (auto& [time, file] : found) photos.push_back({std::move(file), nullptr});
}

const std::shared_ptr<const Engine::Texture>& PhotosPanelUI::PictureOf(int entry) {
    auto& shown = photos.at(static_cast<std::size_t>(entry));
    // A file that can't be read leaves the texture empty, and is tried again at the next call.
    if (!shown.texture) {
        const auto file = Engine::Files::Read(shown.file);
        if (file) shown.texture = Engine::Texture::Decode(*file, shown.file.string());
    }
    return shown.texture;
}

void PhotosPanelUI::Select(int entry) {
    const int last = static_cast<int>(photos.size()) - 1;
    // An index past the end falls back to the last photo. With five photos, deleting entry 4
    // leaves last = 3, so 3 is chosen; without photos it becomes -1.
    imageID = std::min(entry, last);
    noPhotosText->SetActive(photos.empty());
    photoPanel->SetActive(!photos.empty());
    // PictureOf must not be asked when there are no photos, as -1 is no valid index.
    photo->texture = photos.empty() ? nullptr : PictureOf(imageID);
    list->SetCount(photos.size());
}

void PhotosPanelUI::Fill(Engine::SceneObject& cell, int entry) {
    const auto& slot = *cell.Get<PhotoEmptySlot>();
    slot.button->SetSelected(entry == imageID);
    slot.button->OnClick.Set(this, [this, entry] { Select(entry); });
    slot.image->texture = PictureOf(entry);
}

// Needs a chosen photo, because imageID is -1 when there is none.
void PhotosPanelUI::DeleteImage() {
    std::error_code ignored;  // it may be gone already
    std::filesystem::remove(photos.at(static_cast<std::size_t>(imageID)).file, ignored);
    photos.erase(photos.begin() + imageID);
    // The same index now stands for the next older photo, or is moved back if the last one went.
    Select(imageID);
}

}  // namespace Hollwick
