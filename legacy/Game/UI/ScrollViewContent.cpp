/*
 * Keeps a list of entries built from one prefab and fills them from settings. SpawnContentPrefabs
 * adds a copy and hands over to UpdateTemplate, which can also refill an entry later. Clicks come
 * back through ButtonClick with the entry's index and the button's ID.
 */
#include "legacy/Game/UI/ScrollViewContent.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/UI/ScrollViewContentSetting.h"
#include "legacy/Game/UI/ScrollViewContentTemplate.h"

namespace Hollwick {
namespace {

void Write(const Engine::Ref<Engine::Label>& label, const Engine::Wording& text) {
    if (!label) return;
    label->SetText(text);
    label->Owner().SetActive(!text.IsEmpty());
}

}  // namespace

// To fill the new entry, pass the old size of the list as the index.
void ScrollViewContent::SpawnContentPrefabs(const ScrollViewContentSetting& setting, int templateIndex) {
    templates.emplace_back(Engine::Ui::AddCopy(*contentTransform, *contentPrefab).Get<ScrollViewContentTemplate>());
    UpdateTemplate(setting, templateIndex);
}

void ScrollViewContent::UpdateTemplate(const ScrollViewContentSetting& setting, int templateIndex) {
    const auto& entry = *templates.at(static_cast<std::size_t>(templateIndex));
    if (entry.iconImage) setting.IconSprite.ShowIn(*entry.iconImage);
    Write(entry.nameText, setting.ItemNameText);
    Write(entry.priceText, setting.PriceText);
    for (std::size_t i = 0; i < entry.descriptions.size(); ++i) {
        const auto& texts = setting.DecriptionsText;
        // With three labels and one text, the second and third are hidden; texts beyond the labels
        // are ignored.
        Write(entry.descriptions[i].descripton, i < texts.size() ? texts[i] : Engine::Wording());
    }
    for (const auto& [id, button] : entry.buttons)
        button->OnClick.Set(this, [this, templateIndex, id] { ButtonClick(templateIndex, id); });
}

}  // namespace Hollwick
