#pragma once

#include <map>
#include <string>
#include <variant>

#include "engine/text/Wording.h"

namespace Hollwick {

using DialogueValue = std::variant<bool, int, double, Engine::Wording>;

/// What people know in conversations. Each kind of value also reads as the others; an unknown name is false, 0 and "".
class DialogueVariables {
public:
    void Set(const std::string& name, DialogueValue value) { values[name] = std::move(value); }
    bool Bool(const std::string& name) const { return Real(name) != 0; }
    int Int(const std::string& name) const;
    double Real(const std::string& name) const;
    Engine::Wording Text(const std::string& name) const;

    /// Whether a condition such as "HouseBuyPrice <= PlayerMoney and not SellerIsAngry" is true. An empty one always
    /// is.
    bool Holds(const std::string& condition) const;
    /// Puts the current values into a text such as "It costs [HouseBuyPriceText]."
    Engine::Wording Fill(const Engine::Wording& text) const;

private:
    double Number(const std::string& word) const;
    std::string FillNames(std::string text) const;

    std::map<std::string, DialogueValue> values;
};

}  // namespace Hollwick
