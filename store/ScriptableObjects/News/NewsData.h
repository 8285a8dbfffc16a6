#pragma once

#include <array>
#include <string_view>

#include "store/ScriptableObjects/Picture.h"

namespace Velmora::Data {

enum class NewsType { News, Upcoming, Event };

constexpr auto EnumNames(NewsType) { return std::to_array<std::string_view>({"News", "Upcoming", "Event"}); }

/// A headline on the computer's news page; its texts are in string tables.
struct NewsData {
    Picture icon;
    std::string headerTextTableName, headerTextEntryName;
    std::string bodyTextTableName, bodyTextEntryName;
    NewsType newsType = NewsType::News;
    bool isLeftFrame = false;
    bool isMiddleFrame = false;
};

}  // namespace Velmora::Data
