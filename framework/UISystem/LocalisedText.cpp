

/*
 * Writes the table's entry into the label when enabled, and again whenever another language is
 * selected.
 */
namespace Trekmont::UISystem {

void LocalisedText::OnEnable() {
    WhileEnabled(Engine::Localisation::OnSelected, [this](const Engine::Locale&) { Write(); });
    Write();
}

void LocalisedText::Write() {
    Owner().Get<Engine::Label>()->SetText(Velmora::ReverseHelperZumo::RTL(Engine::Localisation::Text(table, entry)));
}

}  // namespace Trekmont::UISystem
