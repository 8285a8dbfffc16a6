/*
 * Answers requests for colours, sizes and movements by name from the theme file, and builds the
 * boxes of controls out of them. The file is read at the first request into three maps that stay
 * for the rest of the program. A name that is not found gives a fallback, with a warning if its
 * map holds anything. The looks of controls are tables of colour names by style and state,
 * resolved through the same maps whenever a box or text colour is asked for.
 */
#include "engine/ui/Theme.h"

#include <array>
#include <map>
#include <nlohmann/json.hpp>

#include "engine/core/WarnOnce.h"
#include "engine/storage/DataFile.h"
#include "engine/ui/Graphic.h"

namespace Engine {
namespace {

constexpr const char* File = "ui/theme.json";

struct Values {
    // std::less<> lets Find search with a string_view, without building a string for each request.
    std::map<std::string, Colour, std::less<>> colours;
    std::map<std::string, float, std::less<>> sizes;
    std::map<std::string, Ease, std::less<>> eases;

    Values() {
        const auto data = DataFile::Load(File);
        // value() gives an empty object if the key is missing, so the loop below has nothing to
        // do. The other sections work the same way.
        const auto palette = data.value("colour", nlohmann::json::object());
        for (const auto& [name, value] : palette.items()) {
            if (value.is_string()) {
                colours[name] = Colour::FromHex(value.get<std::string>());
            } else {
                // The colour is reported and left out, so a later request for it gets the fallback
                // of GetColour.
                DataFile::Complain(File, "colour." + name, "needs a colour such as \"#FFC145\"");
            }
        }
        const auto movements = data.value("ease", nlohmann::json::object());
        for (const auto& [name, value] : movements.items()) {
            if (value.is_string()) eases[name] = EaseNamed(value.get<std::string>(), name);
        }
        const auto shadows = data.value("shadow", nlohmann::json::object());
        for (const auto& [name, value] : shadows.items()) {
            // Shadow colours share the map with the palette; the prefix keeps a shadow called
            // "card" apart from a colour called "card".
            if (value.is_object()) colours["shadow." + name] = Colour::FromHex(value.value("colour", ""));
        }
        // Walks the whole file, not one section, so a number anywhere can be reached by its path,
        // those of the shadows included.
        AddSizes(data, "");
    }

private:
    // Joins keys and array positions with dots: {"gap": {"list": [4, 8]}} becomes "gap.list.0" = 4
    // and "gap.list.1" = 8. Strings and other values are passed over. An empty path marks the
    // root, which adds no leading dot.
    void AddSizes(const nlohmann::json& node, const std::string& path) {
        if (node.is_number()) {
            sizes[path] = node.get<float>();
        } else if (node.is_array()) {
            for (std::size_t i = 0; i < node.size(); ++i) AddSizes(node[i], path + "." + std::to_string(i));
        } else if (node.is_object()) {
            for (const auto& [name, value] : node.items()) AddSizes(value, path.empty() ? name : path + "." + name);
        }
    }
    static Ease EaseNamed(const std::string& value, const std::string& field) {
        static const std::map<std::string, Ease> known = {
            {"linear", Ease::Linear},           {"sine-in", Ease::SineIn},         {"sine-out", Ease::SineOut},
            {"sine-in-out", Ease::SineInOut},   {"quad-in", Ease::QuadIn},         {"quad-out", Ease::QuadOut},
            {"quad-in-out", Ease::QuadInOut},   {"cubic-in", Ease::CubicIn},       {"cubic-out", Ease::CubicOut},
            {"cubic-in-out", Ease::CubicInOut}, {"back-in", Ease::BackIn},         {"back-out", Ease::BackOut},
            {"back-in-out", Ease::BackInOut},   {"elastic-out", Ease::ElasticOut}, {"bounce-out", Ease::BounceOut}};
        const auto found = known.find(value);
        if (found != known.end()) return found->second;
        // Reported once here, while reading. The name is still stored, as Linear, so GetEase finds
        // it and gives no second warning.
        DataFile::Complain(File, "ease." + field, "\"" + value + "\" is no movement");
        return Ease::Linear;
    }
};

const Values& Get() {
    // Built on first use and never deleted, so the maps can still be read while other static
    // objects are destroyed at the end of the program.
    static const auto* values = new Values;
    return *values;
}

// kind only serves the warning. T is deduced from the map and from otherwise, and the two must
// agree: GetSize has to pass 0.0f, as a plain 0 would not compile.
template <class T>
T Find(const std::map<std::string, T, std::less<>>& all, std::string_view name, const char* kind, T otherwise) {
    const auto found = all.find(name);
    if (found != all.end()) return found->second;
    const bool isReadable = !all.empty();  // else the problem with its file has been reported already
    if (isReadable) WarnOnce("The theme has no " + std::string(kind) + " \"" + std::string(name) + "\"");
    return otherwise;
}

// --- the looks of controls --------------------------------------------------------------------------------------

/// Names of colours; an empty one draws nothing.
struct Look {
    const char* fill;
    const char* border = "";
    const char* edge = "";
    // Unlike the others, this has to name a colour: GetTextColour looks it up directly, so an
    // empty name would end in the fallback colour.
    const char* text = "text";
};

/// By state: normal, hover, pressed, disabled, selected.
using Looks = std::array<Look, 5>;

// Each style needs a row, or at() throws std::out_of_range. Each row needs all five states in the
// order of ControlState, because a state left out would have a null fill, which ColourOrNone reads
// through. Names left out within a state take the defaults of Look: {"surfaceRaised"} has no
// border, no edge and the text colour "text".
const Looks& LooksOf(ControlStyle style) {
    static const std::map<ControlStyle, Looks> looks = {
        {ControlStyle::Primary,
         {{{"accent", "", "accentEdge", "textOnAccent"},
           {"accentHover", "", "accentEdge", "textOnAccent"},
           {"accentPressed", "", "accentEdge", "textOnAccent"},
           {"controlDisabled", "line", "", "textDisabled"},
           {"accent", "selected", "accentEdge", "textOnAccent"}}}},
        {ControlStyle::Plain,
         {{{"surfaceRaised", "controlEdge", "controlEdge"},
           {"controlHover", "controlEdge", "controlEdge"},
           {"controlPressed", "controlEdge", "controlEdge"},
           {"controlDisabled", "line", "", "textDisabled"},
           {"selectedSoft", "selected", "", "selected"}}}},
        {ControlStyle::Quiet,
         {{{""}, {"surfaceSunken"}, {"line"}, {"", "", "", "textDisabled"}, {"selectedSoft", "", "", "selected"}}}},
        {ControlStyle::Danger,
         {{{"danger", "", "dangerEdge", "textOnDark"},
           {"dangerHover", "", "dangerEdge", "textOnDark"},
           {"dangerPressed", "", "dangerEdge", "textOnDark"},
           {"controlDisabled", "line", "", "textDisabled"},
           {"danger", "selected", "dangerEdge", "textOnDark"}}}},
        {ControlStyle::Dark,
         {{{"surfaceDarkControl", "lineDark", "surfaceDarkEdge", "textOnDark"},
           {"surfaceDarkHover", "lineDark", "surfaceDarkEdge", "textOnDark"},
           {"surfaceDark", "lineDark", "surfaceDarkEdge", "textOnDark"},
           {"surfaceDarkRaised", "surfaceDarkControl", "", "lineStrong"},
           {"surfaceRaised", "selectedOnDark", "", "text"}}}},
        {ControlStyle::Hud,
         {{{"hud", "", "", "textOnDark"},
           {"surfaceDarkRaised", "", "", "textOnDark"},
           {"surfaceDarkEdge", "", "", "textOnDark"},
           {"hud", "", "", "textOnDarkMuted"},
           {"surfaceDarkRaised", "selectedOnDark", "", "textOnDark"}}}},
        {ControlStyle::Action,
         {{{"hud", "lineDark", "", "textOnDark"},
           {"surfaceDarkControl", "lineDark", "", "textOnDark"},
           {"surfaceDarkEdge", "lineDark", "", "textOnDark"},
           {"hud", "", "", "textOnDarkMuted"},
           {"surfaceDarkControl", "selectedOnDark", "", "textOnDark"}}}},
        {ControlStyle::ActionLead,
         {{{"accent", "", "accentEdge", "textOnAccent"},
           {"accentHover", "", "accentEdge", "textOnAccent"},
           {"accentPressed", "", "accentEdge", "textOnAccent"},
           {"surfaceDarkRaised", "", "", "textOnDarkMuted"},
           {"accent", "selectedOnDark", "accentEdge", "textOnAccent"}}}},
        {ControlStyle::Tab,
         {{{"", "", "", "tabIdle"},
           {"", "", "", "textOnDark"},
           {"surfaceDarkControl", "", "", "textOnDark"},
           {"", "", "", "lineStrong"},
           {"", "", "", "textOnDark"}}}},
        {ControlStyle::Tool,
         {{{"", "", "", "textOnDark"},
           {"surfaceDarkControl", "", "", "textOnDark"},
           {"surfaceDarkHover", "", "", "textOnDark"},
           {"", "", "", "lineStrong"},
           {"surfaceRaised", "", "", "text"}}}},
        {ControlStyle::Card,
         {{{"surfaceRaised"},
           {"surfaceRaised", "lineStrong"},
           {"controlPressed"},
           {"surfaceSunken"},
           {"selectedSoft", "selected"}}}},
        {ControlStyle::Row,
         {{{"surfaceRaised", "surfaceSunken"},
           {"surfaceRaised", "lineStrong"},
           {"controlPressed", "surfaceSunken"},
           {"", "surfaceSunken"},
           {"selectedSoft", "selected"}}}},
        {ControlStyle::Slot,
         {{{"surfaceDarkRaised", "", "", "textOnDark"},
           {"surfaceDarkRaised", "lineDark", "", "textOnDark"},
           {"surfaceDarkControl", "lineDark", "", "textOnDark"},
           {"surfaceDarkRaised", "", "", "textOnDarkMuted"},
           {"surfaceDarkHover", "selectedOnDark", "", "textOnDark"}}}},
    };
    return looks.at(style);
}

// Looks at the first character, so the name may be empty but not null. An empty one gives a
// transparent colour without asking the theme, and so without a warning.
Colour ColourOrNone(const char* name) { return *name ? Theme::GetColour(name) : Colour{0, 0, 0, 0}; }

float RadiusOf(ControlStyle style) {
    // Three styles have a fixed radius; the rest follow the theme file.
    switch (style) {
        case ControlStyle::Action: return 22;
        case ControlStyle::ActionLead: return 30;
        case ControlStyle::Tab: return 14;
        case ControlStyle::Card: return Theme::GetSize("radius.card");
        default: return Theme::GetSize("radius.control");
    }
}

}  // namespace

// The fallback is a loud magenta, so a missing colour shows on the screen.
Colour Theme::GetColour(std::string_view name) { return Find(Get().colours, name, "colour", Colour{1, 0, 1, 1}); }
float Theme::GetSize(std::string_view path) { return Find(Get().sizes, path, "size", 0.0f); }
Ease Theme::GetEase(std::string_view name) { return Find(Get().eases, name, "movement", Ease::Linear); }

// Needs three entries: for "card" these are the colour "shadow.card" and the sizes "shadow.card.y"
// and "shadow.card.soft". All of them come from the "shadow" section of the file, the colour by
// its own loop and the numbers by AddSizes.
void Theme::AddShadow(BoxStyle& box, const std::string& name) {
    box.shadow = GetColour("shadow." + name);
    box.shadowY = GetSize("shadow." + name + ".y");
    box.shadowSoftness = GetSize("shadow." + name + ".soft");
}

// Starts from the look of the style and state, then lets single styles change the result, so the
// later steps have to stay behind the general ones.
BoxStyle Theme::GetBox(ControlStyle style, ControlState state) {
    const auto& look = LooksOf(style)[static_cast<std::size_t>(state)];
    BoxStyle box;
    box.radius = RadiusOf(style);
    box.fill = ColourOrNone(look.fill);
    box.border = ColourOrNone(look.border);
    // Without a border's name the width keeps the default of BoxStyle. A selected control takes
    // its width from a size of its own.
    if (*look.border) box.borderWidth = GetSize(state == ControlState::Selected ? "border.selected" : "border.thin");
    box.edge = ColourOrNone(look.edge);
    // A button that is pressed sinks until only a shade along its top is left of the edge.
    if (*look.edge) box.edgeHeight = state == ControlState::Pressed ? -3 : GetSize("border.buttonEdge");
    // Replaces the height chosen just above, so it has to come second. The disabled look names no
    // edge and is left alone.
    if (style == ControlStyle::ActionLead && *look.edge) box.edgeHeight = 6;
    const bool flat = state == ControlState::Disabled || state == ControlState::Selected;
    // A card loses its shadow when it is disabled or selected, and keeps it when pressed.
    if (style == ControlStyle::Card && !flat) AddShadow(box, "card");
    const bool floats =
        style == ControlStyle::Hud || style == ControlStyle::Action || style == ControlStyle::ActionLead;
    // Unlike cards, these styles keep their shadow when selected.
    if (floats && state != ControlState::Disabled) {
        AddShadow(box, "hud");
    }
    return box;
}

// Input fields have one look for all styles, with the states in the same order as in Looks. Each
// entry names both a fill and a border, so GetColour can be called without the check for an empty
// name. Edge and shadow keep the defaults of BoxStyle.
BoxStyle Theme::GetFieldBox(ControlState state) {
    static constexpr std::array<Look, 5> Fields = {{{"surfaceRaised", "lineStrong"},
                                                    {"controlHover", "lineStrong"},
                                                    {"controlPressed", "lineStrong"},
                                                    {"controlDisabled", "line"},
                                                    {"surfaceRaised", "selected"}}};
    const auto& look = Fields[static_cast<std::size_t>(state)];
    BoxStyle box;
    box.radius = 14;
    box.fill = GetColour(look.fill);
    box.border = GetColour(look.border);
    box.borderWidth = GetSize(state == ControlState::Selected ? "border.selected" : "border.thin");
    return box;
}

Colour Theme::GetTextColour(ControlStyle style, ControlState state) {
    // A disabled Plain control gives "textDisabled"; Card names no text colour in any state, so it
    // is "text" throughout.
    return GetColour(LooksOf(style)[static_cast<std::size_t>(state)].text);
}

}  // namespace Engine
