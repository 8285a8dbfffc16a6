/*
 * Converts stored values on reading and evaluates the small language of conditions and
 * placeholders that conversations are written in. Numeric reads go through Real, whatever kind was
 * stored. Holds resolves its words through Number, while Fill resolves placeholders through Text.
 * Reading an unknown name doesn't create it.
 */
#include "legacy/Game/Dialogue/DialogueVariables.h"

#include <sstream>

#include "engine/core/Math.h"
#include "engine/text/NumberFormat.h"

namespace Hollwick {
namespace {

bool Compare(double left, const std::string& how, double right) {
    if (how == "<") return left < right;
    if (how == "<=") return left <= right;
    if (how == ">") return left > right;
    if (how == ">=") return left >= right;
    if (how == "!=") return left != right;
    // Any other operator ends up here as a test for equality, "==" included.
    return left == right;
}

}  // namespace

int DialogueVariables::Int(const std::string& name) const { return Engine::ToInt(Real(name)); }

double DialogueVariables::Real(const std::string& name) const {
    const auto found = values.find(name);
    if (found == values.end()) return 0;
    if (const auto* flag = std::get_if<bool>(&found->second)) return *flag ? 1 : 0;
    if (const auto* whole = std::get_if<int>(&found->second)) return *whole;
    if (const auto* real = std::get_if<double>(&found->second)) return *real;
    double number = 0;
    Engine::ParseNumber(std::get<Engine::Wording>(found->second).Read(), number);
    return number;
}

Engine::Wording DialogueVariables::Text(const std::string& name) const {
    const auto found = values.find(name);
    if (found == values.end()) return "";
    if (const auto* text = std::get_if<Engine::Wording>(&found->second)) return *text;
    // Numbers get at most two decimals, 2.5 staying "2.5"; a flag arrives here as 1 or 0.
    return Engine::FormatNumber(Real(name), "0.##");
}

double DialogueVariables::Number(const std::string& word) const {
    double number = 0;
    // A literal comes first, so a variable whose name is itself a number can't be reached from a
    // condition.
    return Engine::ParseNumber(word, number) ? number : Real(word);
}

bool DialogueVariables::Holds(const std::string& condition) const {
    std::istringstream words(condition);
    for (std::string word; words >> word;) {
        // Words must be separated by spaces. "not" turns round the whole comparison after it: "not
        // A < B" holds for A = 5, B = 3.
        const bool wanted = word != "not";
        if (!wanted) words >> word;
        bool holds = Number(word) != 0;
        std::string how, right;
        if (words >> how && how != "and") {
            words >> right;
            holds = Compare(Number(word), how, Number(right));
            words >> how;  // "and", or the end
        }
        // The parts are joined by "and" alone, so the first that fails decides.
        if (holds != wanted) return false;
    }
    return true;
}

Engine::Wording DialogueVariables::Fill(const Engine::Wording& text) const {
    // The copy of the variables keeps the values of this moment, even if they are set anew before
    // the text is read.
    return Engine::Wording([text, known = *this] { return known.FillNames(text.Read()); });
}

std::string DialogueVariables::FillNames(std::string text) const {
    for (auto begin = text.find('['); begin != std::string::npos;) {
        const auto end = text.find(']', begin);
        if (end == std::string::npos) break;
        const auto value = Text(text.substr(begin + 1, end - begin - 1)).Read();
        text.replace(begin, end - begin + 1, value);
        // Continues behind the inserted value, so brackets inside a value aren't filled in turn
        // and can't cause an endless loop.
        begin = text.find('[', begin + value.size());
    }
    return text;
}

}  // namespace Hollwick
