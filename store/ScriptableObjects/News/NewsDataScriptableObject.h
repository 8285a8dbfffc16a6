/*
 * Groups the news page's headlines into one catalogue object: two single banners and a list for
 * the middle.
 */
#pragma once

#include <vector>

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/News/NewsData.h"

namespace Velmora::Data {

class NewsDataScriptableObject : public BaseDataHelper {
public:
    NewsData frameBanner1, frameBanner2;
    std::vector<NewsData> middleNewsList;
};

}  // namespace Velmora::Data
