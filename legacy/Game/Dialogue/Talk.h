#pragma once

#include <map>
#include <string>
#include <utility>
#include <vector>

#include "legacy/Game/Dialogue/DialogueVariables.h"

namespace Hollwick {

/// What a line or an answer does, and which line comes next.
struct TalkStep {
    std::vector<std::pair<std::string, DialogueValue>> set;
    std::string call;
    struct Way {
        std::string condition, line;
    };
    std::vector<Way> to;  // the first whose condition holds; if there is none, the conversation is over
};

struct TalkAnswer : TalkStep {
    std::string say, icon, price;
    std::string condition;  // else it isn't offered
    std::string needs;      // otherwise it is shown, but can't be chosen
};

/// Asks the player for a sum of money.
struct TalkOffer : TalkStep {
    std::string variable;  // receives the sum; empty: nothing is asked
    std::string first;     // the variable with the suggested sum
    std::string say, hint;
};

struct TalkLine : TalkStep {
    std::string say;  // if empty, the line only leads to the next one
    std::vector<TalkAnswer> answers;
    TalkOffer offer;
};

/// A conversation as written.
struct Talk {
    static constexpr const char* First = "start";

    std::string actor;
    std::string texts;  // the text table
    std::map<std::string, TalkLine> lines;
};

/// All conversations by their titles, from assets/talks/.
class TalkBook {
public:
    void Read(const std::string& file);
    /// None for an unknown title.
    const Talk* Find(const std::string& title) const;

private:
    std::map<std::string, Talk> talks;
};

}  // namespace Hollwick
