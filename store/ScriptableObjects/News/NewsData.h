#pragma once

#include "store/ScriptableObjects/Picture.h"

namespace Velmora::Data {

enum class NewsType { News, Upcoming, Event };

/// A headline on the computer's news page; its words stand in string tables.
struct NewsData {
    Picture icon;
    std::string headerTextTableName, headerTextEntryName;
    std::string bodyTextTableName, bodyTextEntryName;
    NewsType newsType = NewsType::News;
    bool isLeftFrame = false;
    bool isMiddleFrame = false;
};

}  // namespace Velmora::Data
