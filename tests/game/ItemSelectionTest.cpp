/*
 * Checks how an item is chosen from a list, at random or in turn, with the caller keeping the last
 * index between calls, and how field names are turned into text for display.
 */
#include "framework/Utilities/ItemSelection.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont {
namespace {

TEST(ItemSelectionTest, RandomSelectionNeverPicksTheSameItemTwiceInARow) {
    std::vector<char> items{'A', 'B', 'C'};
    // The index lies past the end of three items. It has to count as the last one, which is why
    // the first pick must not be 'C'.
    int last = 7;  // from a longer list
    char before = 'C';
    for (int i = 0; i < 50; ++i) {
        const char pick = *ItemSelection::Select(items, last, SelectionType::RandomExcludeLast);
        ASSERT_NE(pick, before);
        before = pick;
    }
    std::vector<char> one{'A'};
    // Leaving out the last pick would leave nothing to choose, so a single item may repeat.
    EXPECT_EQ(*ItemSelection::Select(one, last, SelectionType::RandomExcludeLast), 'A');
}

TEST(ItemSelectionTest, GoesRoundInSequence) {
    std::string items = "ABC", picked;
    // Minus one means nothing was picked yet; the indices then run 0, 1, 2 and 0 again.
    int last = -1;
    for (int i = 0; i < 4; ++i) picked += *ItemSelection::Select(items, last, SelectionType::Sequence);
    EXPECT_EQ(picked, "ABCA");
    std::string none;
    EXPECT_EQ(ItemSelection::Select(none, last, SelectionType::Sequence), nullptr);
    // An empty list leaves the index where the fourth pick put it.
    EXPECT_EQ(last, 0);
}

TEST(GenericExtensionsTest, FieldNamesBecomeReadableText) {
    for (const auto& [name, shown] : {std::pair{"m_MaxJumpsCount", "Max Jumps Count"},
                                      {"_speed2", "speed 2"},
                                      {"HP2", "HP2"},
                                      {"m_", "m_"},
                                      {"", ""}}) {
        EXPECT_EQ(ToDisplayNameFormat(name), shown);
    }
}

}  // namespace
}  // namespace Trekmont
