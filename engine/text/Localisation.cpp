/*
 * Looks up texts by table and entry in the selected language and falls back to the first language
 * of the list. One state, built at first use, holds the locales, a language with its cached tables
 * for each locale, and the selected index, which fits both lists because they share one order.
 * Tables are read from disk when first asked for and then kept. Selecting runs a code through
 * ICU's locale matcher, and a real change raises the counter before the event goes out.
 */
#include "engine/text/Localisation.h"

#include <SDL_locale.h>
#include <SDL_stdinc.h>
#include <unicode/localematcher.h>

#include <map>
#include <memory>
#include <nlohmann/json.hpp>

#include "engine/core/Static.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

using Table = std::map<std::string, std::string, std::less<>>;

/// A language and those of its tables that were asked for.
struct Language {
    Locale locale;
    std::map<std::string, Table, std::less<>> tables;

    const std::string* Find(std::string_view table, std::string_view entry) {
        auto found = tables.find(table);
        // The empty table of a missing file is kept as well, so the disk is asked once for each
        // name.
        if (found == tables.end()) found = tables.emplace(table, Load(std::string(table))).first;
        const auto text = found->second.find(entry);
        // The pointer leads into a map node. Later insertions don't move nodes, so it holds until
        // the state is reset.
        return text == found->second.end() ? nullptr : &text->second;
    }

private:
    Table Load(const std::string& name) const {
        const std::string path = "text/" + locale.code + "/" + name + ".json";
        if (!std::filesystem::exists(Files::Assets() / path)) return {};  // not translated; the entries' names show it
        Table table;
        const auto data = DataFile::Load(path);
        for (const auto& [entry, text] : data.items()) {
            if (text.is_string()) table.emplace(entry, text.get<std::string>());
            else DataFile::Complain(path, entry, "must be a text");
        }
        return table;
    }
};

int selections = 0;  // never reset to an old value, so it isn't part of the state

struct State {
    std::vector<Locale> available;
    std::vector<Language> languages;  // in the same order
    std::size_t selected = 0;

    State() {
        constexpr const char* path = "text/locales.json";
        const auto data = DataFile::LoadList(path);
        for (const auto& [index, item] : data.items()) {
            // `code` and `name` must be there, the rest have defaults. An item that throws is
            // reported and skipped, and the others still load.
            try {
                available.push_back({item.at("code"), item.at("name"), item.value("rightToLeft", false),
                                     item.value("thousands", ","), item.value("decimals", "."),
                                     item.value("dollarLast", false), item.value("percent", "%")});
            } catch (const nlohmann::json::exception& error) {
                DataFile::Complain(path, index, error.what());
            }
        }
        // Index 0 must exist: it is the selection at the start and the fallback in Find.
        if (available.empty()) available.push_back({"en", "English"});
        for (const auto& locale : available) languages.push_back({locale, {}});
        ++selections;
    }
};

State& Get() {
    static std::unique_ptr<State> state;
    // A static's initialiser runs once, so the callback is registered once. After a reset, the
    // next Get builds a new state, which starts at the first language and raises the counter
    // again.
    [[maybe_unused]] static const bool resets = (Statics::OnReset([] { state.reset(); }), true);
    if (!state) state = std::make_unique<State>();
    return *state;
}

/// The first language is the one that the game is written in.
const std::string* Find(std::string_view table, std::string_view entry) {
    auto& state = Get();
    const auto* text = state.languages[state.selected].Find(table, entry);
    return text || state.selected == 0 ? text : state.languages[0].Find(table, entry);
}

}  // namespace

std::string Localisation::Text(std::string_view table, std::string_view entry) {
    const auto* text = Find(table, entry);
    return text ? *text : std::string(entry);
}
bool Localisation::Has(std::string_view table, std::string_view entry) { return Find(table, entry) != nullptr; }

const std::vector<Locale>& Localisation::Available() { return Get().available; }
const Locale& Localisation::Selected() { return Get().available[Get().selected]; }

const Locale* Localisation::Match(std::string_view code) {
    if (code.empty()) return nullptr;
    UErrorCode error = U_ZERO_ERROR;
    icu::LocaleMatcher::Builder builder;
    // Without this, ICU would offer a default for a code that fits nothing. So the index is
    // negative then, and the result is null.
    builder.setNoDefaultLocale();
    for (const auto& locale : Available()) builder.addSupportedLocale(icu::Locale(locale.code.c_str()));
    const auto matcher = builder.build(error);
    const auto match = matcher.getBestMatchResult(icu::Locale(std::string(code).c_str()), error);
    if (U_FAILURE(error) || match.getSupportedIndex() < 0) return nullptr;
    // ICU counts the supported locales in the order in which they were added, which is that of
    // Available.
    return &Available()[static_cast<std::size_t>(match.getSupportedIndex())];
}

bool Localisation::Select(std::string_view code) {
    const auto* match = Match(code);
    if (!match) return false;
    const auto index = static_cast<std::size_t>(match - Available().data());
    // Stores the new index and compares the old one. Choosing the current language again succeeds
    // without an event. Otherwise the index and the counter are both new before listeners run, so
    // what they read is in the new language.
    if (std::exchange(Get().selected, index) == index) return true;
    ++selections;
    OnSelected(Selected());
    return true;
}

int Localisation::Selections() {
    // Building the state raises the counter, so it has to happen before the counter is read.
    // Otherwise a first call would give a number that the next lookup makes stale.
    Get();
    return selections;
}

const Locale* Localisation::MatchSystem() {
    // SDL hands over one block that the caller frees; its last entry has a null language, which
    // ends the loop.
    const std::unique_ptr<SDL_Locale, decltype(&SDL_free)> preferred(SDL_GetPreferredLocales(), &SDL_free);
    for (const auto* locale = preferred.get(); locale && locale->language; ++locale)
        if (const auto* match = Match(locale->language)) return match;
    return nullptr;
}

}  // namespace Engine
