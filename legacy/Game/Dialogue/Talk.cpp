/*
 * Turns the JSON files of conversations into Talk objects and keeps them by title. Read loads a
 * file and builds each talk from its lines; ReadLine, ReadAnswer and the offer share ReadStep for
 * what happens and what comes next. Missing optional entries get defaults, while missing required
 * ones throw and cost only the talk concerned.
 */
#include "legacy/Game/Dialogue/Talk.h"

#include <nlohmann/json.hpp>

#include "engine/storage/DataFile.h"

namespace Hollwick {
namespace {

using nlohmann::json;

DialogueValue ReadValue(const json& from) {
    if (from.is_boolean()) return from.get<bool>();
    // Must come before is_number, which is true for integers too and would store them as double.
    if (from.is_number_integer()) return from.get<int>();
    if (from.is_number()) return from.get<double>();
    return Engine::Wording(from.get<std::string>());
}

void ReadStep(const json& from, TalkStep& step) {
    // Kept in a variable because items() only refers to it: before C++23, a temporary would be
    // destroyed before the loop reads it.
    const auto set = from.value("set", json::object());
    for (const auto& [name, value] : set.items()) step.set.emplace_back(name, ReadValue(value));
    step.call = from.value("call", "");
    const auto to = from.value("to", json::array());
    // The short form "to": "price" becomes one way with an empty condition, which always holds. In
    // the long form the order matters, since the first way that holds is taken.
    if (to.is_string()) step.to = {{"", to.get<std::string>()}};
    else
        for (const auto& way : to) step.to.push_back({way.value("if", ""), way.value("to", "")});
}

TalkAnswer ReadAnswer(const json& from) {
    TalkAnswer answer;
    ReadStep(from, answer);
    answer.say = from.at("say");
    answer.icon = from.value("icon", "chat");
    answer.price = from.value("price", "");
    answer.condition = from.value("if", "");
    answer.needs = from.value("needs", "");
    return answer;
}

TalkLine ReadLine(const json& from) {
    TalkLine line;
    ReadStep(from, line);
    line.say = from.value("say", "");
    for (const auto& answer : from.value("answers", json::array())) line.answers.push_back(ReadAnswer(answer));
    if (const auto offer = from.find("offer"); offer != from.end()) {
        ReadStep(*offer, line.offer);
        // Required, because an empty variable would mean that nothing is asked.
        line.offer.variable = offer->at("number");
        line.offer.first = offer->value("first", "");
        line.offer.say = offer->value("say", "Offer");
        line.offer.hint = offer->value("hint", "");
    }
    return line;
}

}  // namespace

void TalkBook::Read(const std::string& file) {
    const auto path = "talks/" + file + ".json";
    const auto data = Engine::DataFile::Load(path);
    for (const auto& entry : data.value("talks", json::array())) {
        const auto titles = entry.value("titles", std::vector<std::string>());
        try {
            Talk talk{entry.at("actor"), data.at("texts"), {}};
            for (const auto& [name, line] : entry.at("lines").items()) talk.lines[name] = ReadLine(line);
            // Reached only once all lines are read, so a faulty talk is never stored in part. Each
            // title gets its own copy, and a title read again replaces the earlier talk.
            for (const auto& title : titles) talks[title] = talk;
        } catch (const json::exception& error) {
            Engine::DataFile::Complain(path, titles.empty() ? "titles" : titles.front(), error.what());
        }
    }
}

const Talk* TalkBook::Find(const std::string& title) const {
    const auto found = talks.find(title);
    // The pointer stays valid while other titles are added, since a map doesn't move its entries.
    return found == talks.end() ? nullptr : &found->second;
}

}  // namespace Hollwick
