/*
 * Turns the options found in SROptions.Current into a sheet, with a heading for each category,
 * then its fields, then its actions. Each field hands back a function that shows its present
 * value; Build collects these and runs them all when the sheet is shown or an option reports a
 * change. Edits go the other way, from the control straight into the DebugOption.
 */
using System.Globalization;
using Quenvar.DevTools;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the panel that lists all options of the testers.</summary>
static class OptionsSheetBuilder
{
    public static readonly Template<ToolSheet> Template = new("OptionsPanel", Build);

    static ToolSheet Build(SceneObject made)
    {
        var sheet = TesterElements.BuildSheet(made, "TOOLS");
        var options = SROptions.Current!;
        var refreshers = new List<Action>();
        foreach (var category in DebugOption.FindOptions(options))
        {
            TesterElements.AddHeading(sheet.List, category.Key);
            // An option without a Kind is an action and becomes a button below; the others hold a
            // value.
            foreach (var field in category.Where(option => option.Kind is not null)) refreshers.Add(AddField(sheet.List, field));
            TesterElements.AddButtonsInPairs(sheet.List,
                [.. from action in category where action.Kind is null
                    select new TesterAction(action.Name, action.Title, action.Run, action.AsksTwice)]);
        }
        sheet.Tool.onShown += ShowValues;
        // Every field is refreshed, not just the changed one, since options may depend on each
        // other.
        options.PropertyChanged += _ => ShowValues();
        return sheet.Tool;

        void ShowValues()
        {
            foreach (var show in refreshers) show();
        }
    }

    /// <summary>Adds the field of an option, and returns what shows its present value.</summary>
    static Action AddField(SceneObject list, DebugOption option)
    {
        var host = TesterElements.AddField(list, option.Name, option.Title);
        if (option.IsReadOnly)
        {
            var text = Elements.AddText(host, "", Style.Small).Fill();
            return () => text.Text = $"{option.Value}";
        }
        // Choices are tested before the type, so even a bool or number with listed choices gets
        // the arrows.
        if (option.Choices.Count > 0) return AddChoice(host, option);
        if (option.Kind == typeof(bool)) return AddSwitch(host, option);
        bool isNumber = option.Kind != typeof(string);
        // The arrows of a number cover 72 at each end, so a margin of 80 keeps the text clear of
        // them.
        var written = TesterElements.AddTextField(host, isNumber ? 80 : 0);
        written.onDeselect.Add(text =>
        {
            option.SetFromText(text);
            // Shows what the option now holds, which replaces text that it did not take as
            // written.
            Show();
        });
        if (isNumber)
        {
            TesterElements.AddArrow(host, isLeft: true, "-", () => Add(-1));
            TesterElements.AddArrow(host, isLeft: false, "+", () => Add(1));
        }
        return Show;

        void Add(int steps)
        {
            option.ChangeBySteps(steps);
            Show();
        }

        // The invariant culture writes 0.5 with a point on every device.
        void Show() => written.SetQuietly(Convert.ToString(option.Value, CultureInfo.InvariantCulture) ?? "");
    }

    static Action AddChoice(SceneObject host, DebugOption option)
    {
        string[] names = [.. option.Choices.Select(choice => $"{choice}")];
        var choice = TesterElements.AddChoice(host);
        choice.onChosen += index => option.Value = option.Choices[index];
        // Values are matched by their text; one that is not among the choices gives -1.
        return () => choice.Show(names, Array.IndexOf(names, $"{option.Value}"));
    }

    static Action AddSwitch(SceneObject host, DebugOption option)
    {
        var switchToggle = InputElements.AddSwitch(host);
        switchToggle.Find<UiImage>()!.Place(Anchor.Right, -104, 0, 192, 72);
        var toggle = switchToggle.Find<UiToggle>()!;
        toggle.onValueChanged.Add(isOn =>
        {
            // If showing a value raises this event, the comparison keeps it from being written
            // back and starting another refresh.
            if (isOn != (bool)option.Value!) option.Value = isOn;
        });
        return () => toggle.IsOn = (bool)option.Value!;
    }
}
