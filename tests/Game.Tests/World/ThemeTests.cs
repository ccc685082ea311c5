/*
 * Changes the laundry's theme by direct calls, by the button and by clothes, and compares the
 * remembered type with what can be seen: wall colour, caption, hats and opened models.
 * StartInSeason switches the Halloween season on before the first step is walked; PressButton and
 * Wear return only after their change has had its time. ReadTheme pairs the button's caption with
 * the current theme, and the caption names where the button leads, not where the player is.
 */
namespace Quenvar.Tests;

/// <summary>The laundry's themes: what is remembered is what is seen.</summary>
public sealed class ThemeTests : GameRun
{
    static EnvironmentController Themes => GameManager.Instance.environmentController;

    /// <summary>
    /// Packs the three channels into one number in the order red, green, blue: 255, 156 and 200
    /// become 0xFF9CC8, the pink that the first test expects.
    /// </summary>
    static uint WallColour => (uint)(LaundryMaterials.Walls.Colour.R << 16 | LaundryMaterials.Walls.Colour.G << 8 | LaundryMaterials.Walls.Colour.B);

    [Fact]
    public void Changes_of_the_theme_that_overtake_each_other_end_in_the_last_one()
    {
        const uint pink = 0xFF9CC8;
        StartAndWalk();
        var heard = new List<object?>();
        Themes.onEnvironmentChanged += () => heard.Add(EnvironmentController.CurrentEnvType);
        Themes.ChangeEnvWithAnim(EnvironmentTypes.Halloween, 0.6f, isInstant: false);
        Themes.ChangeEnvWithAnim(EnvironmentTypes.Normal, 0.3f, isInstant: false);
        Themes.ChangeEnvWithAnim(EnvironmentTypes.Barbie, 0.3f, isInstant: false);
        // One second outlasts the longest of the three changes, 0.6 seconds, so an overtaken
        // change that still finished late would spoil the colour within this time.
        World.AssertStays(() => WallColour == pink, 1);
        Themes.ChangeEnvWithAnim(EnvironmentTypes.Barbie, 0.3f, isInstant: true);
        // Four calls make three events: the overtaken change to Normal is not announced, while the
        // instant change to Barbie is, though Barbie is already on.
        Assert.Equal([EnvironmentTypes.Halloween, EnvironmentTypes.Barbie, EnvironmentTypes.Barbie], heard);
    }

    [Fact]
    public void In_its_season_a_button_leads_into_Halloween_and_back_to_what_the_player_wears()
    {
        StartInSeason();
        // Only the remembered skin is set, so the theme is still Normal at first. Leaving
        // Halloween then goes to Barbie, which shows that the way back follows the clothes and not
        // the theme before.
        PersistManager.Instance.LastSelectedSkinType = SkinTypes.Barbie;
        Assert.Equal(("SPOOKY", EnvironmentTypes.Normal), ReadTheme());
        PressButton();
        Assert.Equal(("NORMAL", EnvironmentTypes.Halloween), ReadTheme());
        PressButton();
        Assert.Equal(("SPOOKY", EnvironmentTypes.Barbie), ReadTheme());
    }

    [Fact]
    public void The_way_into_Halloween_is_reported_once()
    {
        StartInSeason();
        var reports = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += reports.Add;
        // Four presses lead in, out, in and out again, so Halloween is entered twice and must
        // still be reported once.
        for (int press = 0; press < 4; press++) PressButton();
        Assert.Single(reports, report => report.Contains("halloween_button") && report.EndsWith("click"));
    }

    [Fact]
    public void Bats_bring_Halloween_and_fly_away()
    {
        StartInSeason();
        PressButton();
        Assert.NotEmpty(FindBats());
        World.WaitUntil(() => FindBats().Count == 0, 6);

        static List<ParticleEmitter> FindBats() => GameManager.Instance.cameraHandler.mainCamera.Object.FindAllInChildren<ParticleEmitter>();
    }

    [Fact]
    public void Customers_dress_up_for_Halloween_and_for_nothing_else()
    {
        StartInSeason();
        Assert.Equal(0, CountSpookyCustomers());
        PressButton();
        // At least one must be dressed up, or the comparison below could hold with nobody there at
        // all.
        Assert.InRange(CountSpookyCustomers(), 1, int.MaxValue);
        Assert.Equal(Scenes.FindAll<CharacterSkinSystem>().Count, CountSpookyCustomers());
        PressButton();
        Assert.Equal(0, CountSpookyCustomers());
    }

    /// <summary>
    /// Fairy clothes have no surroundings of their own, so Halloween stays and the button offers
    /// the way out. Ken's bring the Barbie theme, and the button offers Halloween again.
    /// </summary>
    [Theory]
    [InlineData(SkinTypes.Fairy, "NORMAL", EnvironmentTypes.Halloween)]
    [InlineData(SkinTypes.Ken, "SPOOKY", EnvironmentTypes.Barbie)]
    public void In_Halloween_only_clothes_with_surroundings_of_their_own_change_them(SkinTypes skin, string caption, EnvironmentTypes expected)
    {
        StartInSeason();
        PressButton();
        Wear(skin);
        Assert.Equal((caption, expected), ReadTheme());
    }

    [Fact]
    public void Whoever_takes_pink_clothes_off_has_the_usual_laundry_again()
    {
        StartInSeason();
        Wear(SkinTypes.Ken);
        Wear(SkinTypes.MainCharacter);
        Assert.Equal(("SPOOKY", EnvironmentTypes.Normal), ReadTheme());
    }

    [Theory]
    [InlineData(SkinTypes.MainCharacter, true, EnvironmentTypes.Halloween)]
    [InlineData(SkinTypes.MainCharacter, false, EnvironmentTypes.Normal)]
    [InlineData(SkinTypes.Ken, false, EnvironmentTypes.Barbie)]
    public void Halloween_stays_until_its_season_is_over(SkinTypes skin, bool isSeason, EnvironmentTypes expected)
    {
        StartAndWalk();
        Themes.ChangeEnvWithAnim(EnvironmentTypes.Halloween, 0, isInstant: true);
        PersistManager.Instance.LastSelectedSkinType = skin;
        Restart();
        // Attached after the restart and before the first step, so that the season is already
        // decided when the configuration reports ready and the saved Halloween is judged by it.
        LaundryRemoteConfig.OnRemoteConfigReady += (_, _) => LaundryRemoteConfig.Current.isHalloweenActive = isSeason;
        WalkTheFirstStep();
        Assert.Equal((expected, isSeason), (EnvironmentController.CurrentEnvType, (bool)Themes.halloweenButton.Button));
        var shown = Scenes.FindAll<EnvironmentModelOpener>()
            .Where(opener => opener.openingObjects[0].Active).Select(opener => opener.targetType).Distinct();
        // In the usual laundry no themed models may be open. Otherwise the opened ones must all
        // belong to the expected theme, and there must be some.
        Assert.Equal(expected == EnvironmentTypes.Normal ? [] : [expected], shown);
        Assert.Equal(expected == EnvironmentTypes.Halloween ? Scenes.FindAll<CharacterSkinSystem>().Count : 0, CountSpookyCustomers());
    }

    static int CountSpookyCustomers()
    {
        var spooky = Costumes.All.Where(costume => costume.IsSpooky).Select(costume => costume.Garment).ToHashSet();
        // Only the hat decides: a customer without one, or with one that is not part of a spooky
        // costume, does not count.
        return Scenes.FindAll<CharacterSkinSystem>().Count(customer => customer.figure.Outfit[BodySlot.Hat] is { } hat && spooky.Contains(hat));
    }

    static (string, EnvironmentTypes) ReadTheme() => (Themes.halloweenButton.Caption.Text, EnvironmentController.CurrentEnvType);

    void StartInSeason()
    {
        Start();
        LaundryRemoteConfig.OnRemoteConfigReady += (_, _) => LaundryRemoteConfig.Current.isHalloweenActive = true;
        WalkTheFirstStep();
    }

    void PressButton()
    {
        PressAtRim(ButtonType.Halloween);
        World.Run(0.7f); // until it has changed
    }

    void Wear(SkinTypes skin)
    {
        var clothes = GameManager.Instance.playerCharacter.CharacterSwitcher;
        clothes.ConvertCharacterWithAnimation(skin);
        // The clothes change with an animation, so the theme may be read only once the new skin is
        // the active one.
        World.WaitUntil(() => clothes.ActiveSkin == skin, 4);
    }
}
