#include "store/UI/MainMenu/NewsUI_Template.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Velmora::UI {
namespace {

std::string Read(const std::string& table, const std::string& entry) {
    return ReverseHelperZumo::RTL(Engine::Localisation::Text(table, entry));
}

}  // namespace

void NewsUI_Template::ShowTag(Data::NewsType type) {
    newsTag->SetActive(type == Data::NewsType::News);
    upcomingTag->SetActive(type == Data::NewsType::Upcoming);
    eventTag->SetActive(type == Data::NewsType::Event);
}

void NewsUI_Template::ShowHeader(const Data::NewsData& news) {
    headerText->SetText(Read(news.headerTextTableName, news.headerTextEntryName));
}
void NewsUI_Template::ShowBody(const Data::NewsData& news) {
    bodyText->SetText(Read(news.bodyTextTableName, news.bodyTextEntryName));
}

}  // namespace Velmora::UI
