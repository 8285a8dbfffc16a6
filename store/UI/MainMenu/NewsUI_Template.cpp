/*
 * Fills the parts of one news item. Texts are handed to the labels as a table name and an entry
 * name, not as finished words.
 */
#include "store/UI/MainMenu/NewsUI_Template.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"

namespace Velmora::UI {

void NewsUI_Template::ShowTag(Data::NewsType type) {
    // All three tags are set each time, so an item filled again doesn't keep its old tag.
    newsTag->SetActive(type == Data::NewsType::News);
    upcomingTag->SetActive(type == Data::NewsType::Upcoming);
    eventTag->SetActive(type == Data::NewsType::Event);
}

void NewsUI_Template::ShowHeader(const Data::NewsData& news) {
    headerText->SetText({news.headerTextTableName, news.headerTextEntryName});
}
void NewsUI_Template::ShowBody(const Data::NewsData& news) {
    bodyText->SetText({news.bodyTextTableName, news.bodyTextEntryName});
}

}  // namespace Velmora::UI
