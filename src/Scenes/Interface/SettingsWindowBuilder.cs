/*
 * Create builds the settings popup as a column of switches and links, all of which call back into
 * one SettingsPanel. CreateConsentDialogs builds two further popups, about privacy and about
 * personal ads, and gives them to a ConsentManager. The settings take their height from the rows
 * each time they are about to show, so rows can be hidden without leaving a hole. AddColumn,
 * AddLink and AddCover serve the settings alone.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the settings, and the dialogs that they lead to.</summary>
static class SettingsWindowBuilder
{
    /// <summary>
    /// All four switches and five links come to 4 * 146 + 5 * 106 + 8 * 24 = 1306 before padding;
    /// head and version text add 200 to that.
    /// </summary>
    const float Width = 860, HeadHeight = 140, RowHeight = 146, LinkHeight = 106, Gap = 24, VersionHeight = 60;
    const float SwitchWidth = 192, SwitchHeight = 88;

    /// <summary>Builds the settings. Their panel starts switched off.</summary>
    public static SettingsPanel Create() => Scenes.CreateInactive("SettingsPanel", parent: null, made =>
    {
        // The height of 1200 is only a start: the handler of onWillShow below sets the real one
        // before the popup shows.
        var (popup, sheet) = Windows.AddPopup("Settings", "SETTINGS", Style.Blue, Width, 1200, made, stopsTime: true);
        var body = sheet.Body.Object;
        // Must exist before the first row, because the switches and links call its methods.
        var panel = made.Add<SettingsPanel>();
        panel.popup = popup;
        var rows = AddColumn(body);
        panel.layoutGroup = rows;
        panel.audioToggle = AddSwitch(Icons.Speaker, "Sound");
        panel.musicToggle = AddSwitch(Icons.Music, "Music");
        panel.vibrationToggle = AddSwitch(Icons.Phone, "Vibration");
        // The parent of the switch is the card with its icon and caption, so the panel can hide
        // the whole row and not just the switch.
        panel.vibrationRow = panel.vibrationToggle.Object.Parent!;
        panel.fullScreenToggle = AddSwitch(Icons.Screen, "Full screen");
        panel.fullScreenRow = panel.fullScreenToggle.Object.Parent!;
        panel.revokeConsentButton = AddLink(rows, "Revoke consent", panel.RevokeClick);
        panel.contactUsButton = AddLink(rows, "Write to us", panel.ContactUsClick);
        // The number tells PrivacyTermsClick which link was pressed: 0 here, 1 for the consent.
        // This link isn't kept, so the panel holds no reference by which to hide it.
        AddLink(rows, "Privacy and terms", () => panel.PrivacyTermsClick(0));
        panel.consentButton = AddLink(rows, "Your consent", () => panel.PrivacyTermsClick(1));
        panel.quitButton = AddLink(rows, "Quit", ApplicationUtils.QuitApplication);
        panel.versionText = Elements.AddText(body, "", Style.Small).Place(Anchor.Bottom, 0, 14, 600, VersionHeight);
        // Added after the sheet, so that it covers the sheet while something loads.
        panel.loadingPanel = AddCover(popup.Object);
        sheet.Close.onClick.Add(panel.CloseButtonTapped);
        // As high as the rows that there are.
        popup.onWillShow += () => sheet.Sheet.Rect.Height = HeadHeight + rows.Rect.Height + VersionHeight;
        return panel;

        // Adds a card with a switch to the rows. Only its height is set, as the column stretches
        // it to the full width.
        SwitchToggle AddSwitch(Picture icon, string caption)
        {
            var card = Elements.AddCard(rows.Object);
            card.Rect.Height = RowHeight;
            Elements.AddIcon(card.Object, icon).Place(Anchor.Left, 92, 3, 108, 108);
            Elements.AddText(card.Object, caption, Style.Heading, TextAlignment.Left).Place(Anchor.Left, 340, 3, 330, 80);
            var toggle = InputElements.AddSwitch(card.Object);
            toggle.Find<UiImage>()!.Place(Anchor.Right, -130, 3, SwitchWidth, SwitchHeight);
            // The handler passes on the switch itself and drops the new value, so OnToggleSwitch
            // must tell by the object which setting is meant and read its state there.
            toggle.Find<UiToggle>()!.onValueChanged.Add(_ => panel.OnToggleSwitch(toggle));
            return toggle;
        }
    });

    /// <summary>Builds the dialogs about what becomes of the player's data, and about personal ads.</summary>
    public static ConsentManager CreateConsentDialogs() => Scenes.Create("ConsentManager", parent: null, made =>
    {
        var (terms, sheet) = Windows.AddPopup("Terms", "PRIVACY", Style.Purple, Width, 710, made);
        Panels.AddShowcase(sheet.Body.Object, Icons.Padlock, 220).Ground.Place(Anchor.Top, 0, -150, 772, 300);
        // The text is chosen once, while the dialog is built; a later change of TellsOfPlayer
        // doesn't alter it.
        var (heading, text) = Settings.Current.TellsOfPlayer
            ? ("Some of it is told to a server.", "The game is saved on this computer. "
                + "What happens in it, the kind of computer and your results in tournaments also go to the servers in settings.json.")
            : ("What you do here stays here.", "The game is saved on this computer only. "
                + "It collects nothing about you and sends nothing to anybody.");
        Elements.AddText(sheet.Body.Object, heading, Style.Heading).Place(Anchor.Top, 0, -350, 760, 60);
        Elements.AddText(sheet.Body.Object, text, Style.Body.In(Style.SoftInk), wraps: true).Place(Anchor.Top, 0, -470, 700, 160);
        var (gdpr, question) = Windows.AddPopup("Consent", "YOUR CONSENT", Style.Purple, Width, 680, made);
        Elements.AddText(question.Body.Object, "Ads Personalization", Style.Heading, TextAlignment.Left).Place(Anchor.TopLeft, 270, -60, 500, 60);
        var toggle = InputElements.AddSwitch(question.Body.Object);
        toggle.Find<UiImage>()!.Place(Anchor.TopRight, -110, -60, SwitchWidth, SwitchHeight);
        const string adsText = "When enabled, you'll see ads that are more relevant to you. "
            + "Otherwise, you will still receive ads, but they will no longer be tailored toward you.";
        Elements.AddText(question.Body.Object, adsText, Style.Body.In(Style.SoftInk), TextAlignment.Left, wraps: true)
            .Place(Anchor.Top, 0, -230, 740, 220);
        var done = Buttons.AddLabelled(question.Body.Object, Style.Green, "DONE");
        done.Ground.Place(Anchor.Bottom, 0, 78, 440, 130);
        // DONE only hides the dialog. The switch has no handler here; the ConsentManager gets it
        // as personalAdsToggle.
        done.Control.onClick.Add(gdpr.Hide);
        // Both open above the settings, and above the first picture.
        foreach (var dialog in new[] { terms, gdpr }) dialog.Find<UiCanvas>()!.SortingOrder = SplashPicture.SortingOrder + 1;
        return made.Add<ConsentManager>(it =>
        {
            it.termsDialog = terms;
            it.gdprDialog = gdpr;
            it.personalAdsToggle = toggle;
        });
    });

    /// <summary>
    /// Adds the column of rows, held at the top and growing downwards. Its height follows the rows,
    /// which is what the popup reads to size the sheet.
    /// </summary>
    static UiColumn AddColumn(SceneObject body)
    {
        var column = Elements.AddPart<UiColumn>(body, "Rows", it =>
        {
            it.Spacing = Gap;
            it.Widths = ChildSize.Fill;
            it.Padding = new(0, 0, 8, 0);
        });
        column.Rect.Pivot = Anchor.Top;
        column.Rect.FitsHeight = true;
        return column.AtHead(0, 0);
    }

    /// <summary>
    /// Adds a link whose caption is also the name of its object. Returns the object of the button,
    /// so that the caller can switch the whole row off.
    /// </summary>
    static SceneObject AddLink(UiColumn links, string caption, Action open)
    {
        var button = Buttons.AddPlain(links.Object, Style.White, name: caption);
        button.Control.Rect.Height = LinkHeight;
        Elements.AddText(button.Face.Object, caption, Style.Body, TextAlignment.Left).Fill(36, 0, 90);
        Elements.AddText(button.Face.Object, $"{Symbols.Next}", Style.Body.In(Style.SoftInk)).Place(Anchor.Right, -50, 0, 40, 50);
        button.Control.onClick.Add(open);
        return button.Control.Object;
    }

    /// <summary>
    /// Adds a shade with a spinner over the layer. The UIPanel sits on the layer and not on the
    /// cover that it closes, so switching the cover off leaves the component running.
    /// </summary>
    static UIPanel AddCover(SceneObject layer)
    {
        var cover = Elements.AddHolder(layer, "Loading");
        cover.Fill();
        Panels.AddShade(cover.Object);
        Gauges.AddSpinner(cover.Object).Rect.Place(Anchor.Middle, 0, 0, 130, 130);
        var group = cover.Object.Add<UiGroup>();
        return layer.Add<UIPanel>(it =>
        {
            it.closingObj = cover.Object;
            it.canvasGroup = group;
        });
    }
}
