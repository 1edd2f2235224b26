namespace GaleFront.Harness;

/// <summary>
/// A player's finger and eyes. Widgets are named by their node, or by a path such as "WindowWait/CancelButton" whose earlier names are any
/// of its parents. Every gesture is real pointer input, and fails when its widget is hidden, covered or off screen.
/// </summary>
public class UiDriver
{
    private const int DragFrames = 12;

    /// <summary>Off plays with a mouse.</summary>
    public bool UsesFinger { get; set; }

    /// <summary>The components of a kind that are switched on now.</summary>
    public List<T> Visible<T>() where T : class =>
        [.. Scenes.FindAll<Component>().Where(component => component.Node.ActiveInHierarchy).OfType<T>()];

    /// <summary>The texts of all labels that are switched on.</summary>
    public List<string> Texts() => [.. Visible<Label>().Where(label => label.Enabled && label.Text != "").Select(label => label.Text)];

    /// <summary>The labels whose text is cut or spills out.</summary>
    public List<Label> OverflowingLabels()
    {
        Layouts.Flush();
        return [.. Visible<Label>().Where(label => label.Text != "" && label.Overflow != TextOverflow.Pages && label.Overflows)];
    }

    public bool IsShown(string name) => Shown(name).Count > 0;

    /// <summary>Whether a tap on the widget would reach it now.</summary>
    public bool CanTap(string name) => Shown(name).Exists(widget => Obstacle(widget) is null);

    public bool CanTap(Node widget) => Obstacle(widget) is null;

    /// <summary>The shown widget of that name; of several, the first that the pointer can reach.</summary>
    public RectNode Find(string name) => Shown(name) is [var first, ..] shown
        ? shown.Find(widget => Obstacle(widget) is null) ?? first
        : throw new InvalidOperationException($"No widget \"{name}\" is shown.");

    /// <summary>The screen point at which the widget is touched.</summary>
    public Vector2 PointOf(Node widget) =>
        Obstacle(widget) is { } obstacle ? throw new InvalidOperationException($"{widget.Path} is {obstacle}.") : ((RectNode)widget).WorldRect.Center;

    public void Tap(string name) => Tap(Find(name));

    public void Tap(Component widget) => Tap(widget.Node);

    public void Tap(Node widget) => Tap(PointOf(widget));

    public void Tap(Vector2 point) => Hold(point, 0);

    public void Hold(string name, float seconds) => Hold(PointOf(Find(name)), seconds);

    public void Hold(Vector2 point, float seconds)
    {
        Press(point);
        for (var held = 0f; held < seconds; held += Frames.Length)
        {
            NextFrame();
        }

        Release();
    }

    /// <summary>Drags from the widget by so many pixels.</summary>
    public void Drag(string name, Vector2 by)
    {
        var start = PointOf(Find(name));
        Drag(start, start + by);
    }

    /// <summary>Drags between two screen points and lets go while still moving.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = DragFrames)
    {
        Press(from);
        MoveTo(to, frames);
        Release();
    }

    public void Press(Vector2 point)
    {
        Input.QueuePress(point, UsesFinger);
        Deliver();
    }

    public void MoveTo(Vector2 point, int frames = DragFrames)
    {
        var start = Input.PointerPosition;
        for (var i = 1; i <= frames; i++)
        {
            Input.QueueMove(Vector2.Lerp(start, point, (float)i / frames));
            Deliver();
        }
    }

    public void Release()
    {
        Input.QueueRelease(Input.PointerPosition);
        Deliver();
    }

    /// <summary>Turns the wheel over a screen point; positive notches zoom in, or scroll up.</summary>
    public void Wheel(Vector2 point, float notches)
    {
        MoveTo(point, 1);
        Input.QueueWheel(notches);
        Deliver();
    }

    public void PressKey(Key key)
    {
        Input.QueueKey(key);
        Deliver();
    }

    public void Type(string text)
    {
        Input.QueueText(text);
        NextFrame();
    }

    /// <summary>Drags the list that holds the widget until the widget is in the middle, or the list is at its end.</summary>
    public void ScrollTo(string name)
    {
        var widget = Find(name);
        var view = widget.GetInParents<ScrollView>() ?? throw new InvalidOperationException($"{widget.Path} is in no scroll view.");
        var middle = view.Viewport.WorldRect.Center;
        Press(middle);
        MoveTo(middle + new Vector2(view.Horizontal ? middle.X - widget.WorldRect.Center.X : 0, view.Vertical ? middle.Y - widget.WorldRect.Center.Y : 0));
        Rest();
        Release();
        Rest();

        void Rest() => MoveTo(Input.PointerPosition, 30);
    }

    protected virtual void NextFrame() => Frames.Step();

    private static bool Matches(Node? node, ReadOnlySpan<string> parents) =>
        parents.IsEmpty || (node is not null && Matches(node.Parent, node.Name == parents[^1] ? parents[..^1] : parents));

    private static string? Obstacle(Node widget)
    {
        if (!widget.ActiveInHierarchy || widget is not RectNode rect)
        {
            return "hidden";
        }

        Layouts.Flush();
        var point = rect.WorldRect.Center;
        if (!new Rect(Vector2.Zero, Screen.Size).Contains(point))
        {
            return "off screen";
        }

        // A caption or an icon is tapped through the button that it lies on.
        var owner = widget.Get<IPointerDownHandler>() is null && widget.GetInParents<IPointerClickHandler>() is Component button ? button.Node : widget;
        return UiPointer.Raycast(point) switch
        {
            null => "out of the pointer's reach",
            var hit when !hit.IsUnder(owner) => $"covered by {hit.Path}",
            _ => null,
        };
    }

    private List<RectNode> Shown(string name)
    {
        var path = name.Split('/');
        var nodes = Visible<Canvas>().Where(canvas => canvas.Root == canvas).SelectMany(canvas => canvas.Node.SelfAndDescendants());
        return [.. nodes.OfType<RectNode>().Where(node => node.ActiveInHierarchy && node.Name == path[^1] && Matches(node.Parent, path.AsSpan(..^1)))];
    }

    private void Deliver()
    {
        do
        {
            NextFrame();
        }
        while (Input.HasQueuedEvents);
    }
}
