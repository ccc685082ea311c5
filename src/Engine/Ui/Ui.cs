using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>Leads the pointer through the interface: who is below it, who is pressed, dragged and selected.
/// Runs once a frame, also while time stands still.</summary>
public static class Ui
{
    /// <summary>Units that a press may wander before it becomes a scroll.</summary>
    const float DragDistance = 16;

    /// <summary>
    /// Seconds in which a window takes no press, if it has opened by itself: that would be meant for what was there before, or for the next steps of
    /// somebody who walks by short drags. One that opens so soon after the interface was used is the answer to that.
    /// </summary>
    const double DeafSeconds = 0.8, AnswerSeconds = 0.5;

    static readonly List<SceneObject> Hits = [];
    static readonly List<IPointerListener> Listeners = [];
    static readonly List<(Func<bool> Close, bool IsWindow)> Closers = [];

    static SceneObject? s_pressed, s_selected, s_follower;
    static UiTextField? s_writtenField;
    static Vector2 s_pressPosition;
    static bool s_isPointerInside, s_isDragging, s_wasUsable;
    static double s_deafUntil, s_lastUseTime = double.NegativeInfinity;

    static Ui() => Statics.OnReset(Reset);

    /// <summary>The control that was pressed last; a press anywhere else clears it.</summary>
    public static SceneObject? Selected
    {
        get => s_selected ? s_selected : null;
        set
        {
            if (value == s_selected) return;
            s_selected = value;
            var entered = value ? value.Find<UiTextField>() : null;
            if (entered == s_writtenField) return;
            var left = s_writtenField;
            s_writtenField = entered;
            if (left) left.Leave();
            if (entered) entered.Enter();
        }
    }

    /// <summary>Whether something at the pointer would catch a press.</summary>
    public static bool IsPointerOver() => FindHitsAtPointer().Length > 0;

    /// <summary>Everything that would catch a press at the pointer, front to back. Good until the next call.</summary>
    public static ReadOnlySpan<SceneObject> FindHitsAtPointer() => FindHits(Input.PointerPosition);

    /// <summary>Whether a press at its middle would reach a button: nothing covers it.</summary>
    public static bool CanReach(UiButton button)
    {
        var hits = FindHits(button.Rect.ScreenCentre);
        return hits.Length > 0 && FindNearest<IPointerListener>(hits[0]) == button.Object;
    }

    /// <summary>Whether a press at its middle would reach something else, which lies over a button. One that is hidden isn't covered.</summary>
    public static bool IsCovered(UiButton button) => !CanReach(button) && FindHits(button.Rect.ScreenCentre).Length > 0;

    static ReadOnlySpan<SceneObject> FindHits(Vector2 pixels)
    {
        Hits.Clear();
        var point = pixels / Screen.Scale;
        var layers = UiCanvas.Layers;
        for (int i = layers.Count - 1; i >= 0; i--)
        {
            layers[i].Contents.Refresh(layers[i]);
            layers[i].Contents.CollectHits(point, Hits);
        }
        WorldPanel.CollectHits(pixels, Hits);
        return CollectionsMarshal.AsSpan(Hits);
    }

    /// <summary>Registers how a window closes on Escape; the last one registered is the top one.</summary>
    /// <param name="close">Closes the window; false if it may not be closed now.</param>
    /// <param name="isWindow">Whether it takes the player's attention; the game goes on beside anything else.</param>
    public static void AddCloser(Func<bool> close, bool isWindow = true)
    {
        Closers.Add((close, isWindow));
        if (isWindow && Clock.RealTime > s_lastUseTime + AnswerSeconds) s_deafUntil = Clock.RealTime + DeafSeconds;
    }

    public static void RemoveCloser(Func<bool> close)
    {
        int index = Closers.FindIndex(closer => closer.Close == close);
        if (index >= 0) Closers.RemoveAt(index);
    }

    /// <summary>Whether a window is open that takes the player's attention, whether it may be closed or not.</summary>
    public static bool HasWindow
    {
        get
        {
            foreach (var (_, isWindow) in Closers)
                if (isWindow) return true;
            return false;
        }
    }

    /// <summary>Closes the top window; false if there is none or it stays.</summary>
    public static bool CloseTop() => Closers.Count > 0 && Closers[^1].Close();

    /// <summary>Whether presses are lost on a window that has just come. What suspends the game was asked for, and its clocks stand still.</summary>
    public static bool IsDeaf => App.Overlay is null && Clock.RealTime < s_deafUntil;

    /// <summary>Whether the interface is pressed in this frame, or let go, or a key of its own is pressed.</summary>
    static bool IsUsed =>
        (Input.IsPointerTaken && (Input.IsPointerHeld || Input.IsPointerReleased)) || Input.IsPressed(Key.Escape) || Input.IsPressed(Key.Enter);

    internal static void Install()
    {
        FrameLoop.AddWork(FramePhase.Pointer, RoutePointer);
        FrameLoop.AddWork(FramePhase.Layout, UiLayout.Settle);
    }

    internal static bool GroupsAllowUse(UiRect rect)
    {
        UiLayout.Settle();
        for (var ancestor = rect; ancestor; ancestor = ancestor.Parent)
            foreach (var part in ancestor.Node.Parts)
                if (part is UiGroup { Enabled: true, IsInteractable: false }) return false;
        return true;
    }

    static void RoutePointer()
    {
        if (Input.IsPointerPressed) Press();
        else if (Input.IsPointerHeld && Input.IsPointerTaken) Move();
        if (IsUsed) s_lastUseTime = Clock.RealTime;
        if (Input.IsPointerReleased) Release();
        Input.AreKeysTaken = s_writtenField;
        if (s_writtenField) s_writtenField.TakeKeys();
    }

    static void Press()
    {
        var hits = FindHitsAtPointer();
        Input.IsPointerTaken = hits.Length > 0;
        var front = hits.Length > 0 && !IsDeaf ? hits[0] : null;
        s_pressPosition = Input.PointerPosition;
        s_pressed = FindNearest<IPointerListener>(front);
        s_follower = FindNearest<IPointerFollower>(front);
        var control = FindNearest<UiControl>(front);
        Selected = IsUsable(control) ? control : null;
        s_wasUsable = IsUsable(s_pressed);
        s_isPointerInside = true;
        s_isDragging = false;
        Tell(s_pressed, listener => listener.OnPointerDown());
        if (s_follower && s_follower.Find<IPointerFollower>()!.TakesOverAtOnce) StartDrag();
    }

    static void Move()
    {
        if (s_isDragging)
        {
            if (s_follower) s_follower.Find<IPointerFollower>()!.OnDrag(Input.PointerPosition);
            return;
        }
        if (s_follower && Vector2.Distance(s_pressPosition, Input.PointerPosition) > DragDistance * Screen.Scale) StartDrag();
        else if (s_isPointerInside && s_pressed && Input.PointerDelta != Vector2.Zero && !IsPressedAtPointer()) Leave();
    }

    static void Release()
    {
        if (s_isDragging && s_follower) s_follower.Find<IPointerFollower>()!.OnDragEnd();
        var pressed = s_pressed;
        bool isClick = s_isPointerInside && s_wasUsable && pressed && IsPressedAtPointer() && IsUsable(pressed);
        s_pressed = null;
        s_follower = null;
        s_isDragging = false;
        Tell(pressed, listener => listener.OnPointerUp());
        if (isClick) Tell(pressed, listener => listener.OnPointerClick());
    }

    static void StartDrag()
    {
        if (s_pressed != s_follower) Leave();
        s_isDragging = true;
        s_follower!.Find<IPointerFollower>()!.OnDragStart(s_pressPosition);
    }

    static void Leave()
    {
        s_isPointerInside = false;
        Tell(s_pressed, listener => listener.OnPointerExit());
    }

    static bool IsPressedAtPointer()
    {
        var hits = FindHitsAtPointer();
        return hits.Length > 0 && FindNearest<IPointerListener>(hits[0]) == s_pressed;
    }

    static bool IsUsable(SceneObject? element)
    {
        if (element == null) return false;
        var control = element.Find<UiControl>();
        if (control) return control.IsUsable;
        var rect = element.Find<UiRect>();
        return rect == null || GroupsAllowUse(rect);
    }

    static SceneObject? FindNearest<T>(SceneObject? element) where T : class
    {
        while (element != null && element.Find<T>() is null) element = element.Parent;
        return element;
    }

    static void Tell(SceneObject? element, Action<IPointerListener> call)
    {
        if (element == null) return;
        Listeners.Clear();
        element.FindAll(Listeners);
        for (int i = 0; i < Listeners.Count; i++)
        {
            if (!Listeners[i].IsAlive()) continue;
            try { call(Listeners[i]); }
            catch (Exception failure) { Log.Exception(failure, $"Pointer event of {Listeners[i]}"); }
        }
    }

    static void Reset()
    {
        Hits.Clear();
        Closers.Clear();
        s_pressed = null;
        s_selected = null;
        s_writtenField = null;
        s_follower = null;
        s_isDragging = false;
        s_deafUntil = 0;
        s_lastUseTime = double.NegativeInfinity;
    }
}
