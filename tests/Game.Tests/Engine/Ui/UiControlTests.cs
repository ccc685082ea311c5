/*
 * Checks that controls call their listeners only when a value really changes, whether code or the
 * pointer changes it. Listeners write what they hear into lists; xunit makes a new instance for
 * each test, so _heardValues starts empty.
 */
namespace Quenvar.Tests;

/// <summary>Switches and sliders, and what they tell whoever listens.</summary>
public sealed class UiControlTests : WorldWithCanvas
{
    readonly List<float> _heardValues = [];

    [Fact]
    public void A_switch_tells_only_real_changes()
    {
        var heard = new List<bool>();
        var toggle = AddControl<UiToggle>(new(100), it => it.onValueChanged.Add(heard.Add));
        // The switch starts off, so this changes nothing; nor does the later true, which
        // SetQuietly has already set.
        toggle.IsOn = false;
        toggle.SetQuietly(true);
        toggle.IsOn = true;
        Assert.Empty(heard);
        toggle.IsOn = false;
        Click(Middle);
        Assert.Equal([false, true], heard);
    }

    [Fact]
    public void A_slider_stays_within_its_limits_and_tells_only_real_changes()
    {
        var slider = AddSlider();
        slider.Value = -3;
        slider.SetQuietly(4);
        Assert.Empty(_heardValues);
        // 12 is cut to 10 and told; 11 is cut to 10 as well, which is no change.
        slider.Value = 12;
        slider.Value = 11;
        Assert.Equal([10], _heardValues);
    }

    [Fact]
    public void A_slider_follows_the_finger_from_the_first_touch_on()
    {
        var slider = AddSlider();
        Drag(slider.Rect.ScreenCentre, Corner);
        // The press at the centre gives half of 10, the drag to the corner the lower limit.
        Assert.Equal([5, 0], _heardValues);
    }

    [Fact]
    public void A_slider_that_is_switched_off_follows_nobody()
    {
        var slider = AddSlider();
        slider.IsInteractable = false;
        Click(slider.Rect.ScreenCentre);
        Assert.Equal((0, 0), (slider.Value, _heardValues.Count));
    }

    UiSlider AddSlider() => AddControl<UiSlider>(new(100), it =>
    {
        it.MaxValue = 10;
        it.onValueChanged.Add(_heardValues.Add);
    });
}
