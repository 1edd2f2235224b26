/*
 * Dispatch first finds the node under the pointer and tells nodes that were left or entered, then
 * handles a press, a release, a drag or a pinch. Press picks the nodes that will hear of the
 * click, the drag and the release, and keeps them in static fields until Drag or Release changes
 * them. Nearest finds a handler by walking up the parents, and Send calls the handlers on that one
 * node. Interface nodes come before world colliders.
 */
namespace GaleFront.Engine.UI.Pointing;

/// <summary>Finds what lies under the pointer and sends it its events, once a frame before update.</summary>
public static class UiPointer
{
    /// <summary>The pixels that a press must travel to become a drag.</summary>
    private const float DragThreshold = 10;

    private static readonly PointerEvent State = new();
    private static readonly List<Node> Hits = [];
    /// <summary>
    /// The node still owed a pointer-up; LetGo clears it, so that each press is let go only once.
    /// </summary>
    private static Node? pressed;
    /// <summary>
    /// The node that may get a click on release; null once another node has taken the press as a
    /// drag.
    /// </summary>
    private static Node? clickable;
    /// <summary>
    /// Before the drag begins, the nearest candidate for it; afterwards, the node that took it,
    /// wherever the pointer goes.
    /// </summary>
    private static Node? dragged;

    /// <summary>The topmost node under the pointer in this frame.</summary>
    public static Node? Hovered => State.Hit.OrNull();

    /// <summary>With a camera, what misses the interface goes on to the colliders that it sees.</summary>
    public static Camera? WorldCamera { get; set; }

    /// <summary>The topmost ray cast target at a screen point.</summary>
    public static Node? Raycast(Vector2 point)
    {
        // Hits is shared, so each call overwrites the list of the one before.
        RaycastAll(point, Hits);
        return Hits.Count > 0 ? Hits[0] : null;
    }

    /// <summary>Fills the list with all ray cast targets at a screen point, topmost first; of one canvas alone, if given.</summary>
    public static void RaycastAll(Vector2 point, List<Node> hits, Canvas? only = null)
    {
        // Pending layout would leave rectangles out of date, and the hit test would then miss what
        // is about to be drawn.
        Layouts.Flush();
        hits.Clear();
        foreach (var canvas in Canvas.BackToFront())
        {
            if (canvas.TakesPointer && !canvas.Root.InWorld && (only is null || canvas.Node.IsUnder(only.Node)))
            {
                Collect(canvas.Node, canvas, point, hits);
            }
        }

        // Nodes were gathered back to front, parents before children and earlier siblings before
        // later ones, so reversing puts the topmost first.
        hits.Reverse();
    }

    internal static void Dispatch()
    {
        // This comes first because Press and Release read State.Hit, which must belong to this
        // frame.
        Hover(Raycast(State.Position) ?? HitInWorld());
        if (Input.PointerPressed)
        {
            Press();
        }
        else if (Input.PointerReleased)
        {
            Release();
        }
        else if (Input.PointerHeld && State.Delta != Vector2.Zero)
        {
            Drag();
        }
        else if (Input.Touches is [{ Phase: TouchPhase.Moved }, _])
        {
            Send<IWheelHandler>(Nearest<IWheelHandler>(State.Hit), static (handler, _) => handler.OnWheel(2 * Input.Touches[1].Delta.X / Input.PinchPerNotch));
        }
    }

    /// <summary>
    /// Adds the node before its children, which lie over it; RaycastAll relies on that order.
    /// </summary>
    private static void Collect(Node node, Canvas canvas, Vector2 point, List<Node> hits)
    {
        var isTarget = false;
        for (var i = 0; i < node.Components.Count; i++)
        {
            switch (node.Components[i])
            {
                case Canvas nested when nested != canvas:
                case FadeGroup { Enabled: true, TakesPointer: false }:
                case ClipMask { Enabled: true } mask when !mask.RectNode.WorldRect.Contains(point):
                    // Returning drops the node together with everything below it, even if a
                    // graphic was already found among its components.
                    return;
                case Graphic { Enabled: true, RaycastTarget: true }:
                    isTarget = true;
                    break;
            }
        }

        if (isTarget && ((RectNode)node).Contains(point))
        {
            hits.Add(node);
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            if (node.Children[i].ActiveSelf)
            {
                Collect(node.Children[i], canvas, point, hits);
            }
        }
    }

    /// <summary>
    /// The camera's culling mask also limits the ray, so colliders on layers that it leaves out are
    /// not hit.
    /// </summary>
    private static Node? HitInWorld() =>
        WorldCamera is { IsActiveAndEnabled: true } camera && Physics.Raycast(camera.ScreenPointToRay(State.Position), out var hit, layers: camera.CullingMask)
            ? hit.Node
            : null;

    /// <summary>
    /// Both walks go upward and stop at the first parent that the two hits share. Moving from one
    /// sibling to another sends an exit to the first and an enter to the second, while their parent
    /// hears nothing.
    /// </summary>
    private static void Hover(Node? hit)
    {
        var before = State.Hit;
        State.Hit = hit;
        for (var left = before; left is not null && hit?.IsUnder(left) != true; left = left.Parent)
        {
            Send<IPointerExitHandler>(left, static (handler, pointer) => handler.OnPointerExit(pointer));
        }

        for (var entered = hit; entered is not null && before?.IsUnder(entered) != true; entered = entered.Parent)
        {
            Send<IPointerEnterHandler>(entered, static (handler, pointer) => handler.OnPointerEnter(pointer));
        }
    }

    /// <summary>
    /// Each role is looked up by itself, so a press may involve several nodes: a button can wait
    /// for the click while a list around it waits for the drag.
    /// </summary>
    private static void Press()
    {
        (State.PressPosition, State.IsDragging) = (State.Position, false);
        clickable = Nearest<IPointerClickHandler>(State.Hit);
        dragged = Nearest<IDragHandler>(State.Hit);
        pressed = Nearest<IPointerDownHandler>(State.Hit) ?? Nearest<IPointerUpHandler>(State.Hit) ?? clickable;
        Send<IPointerDownHandler>(pressed, static (handler, pointer) => handler.OnPointerDown(pointer));
        Send<IPotentialDragHandler>(dragged, static (handler, pointer) => handler.OnPotentialDrag(pointer));
    }

    private static void Drag()
    {
        if (dragged is null)
        {
            return;
        }

        if (!State.IsDragging)
        {
            // Until the pointer is 10 pixels from where it was pressed, the press can still become
            // a plain click.
            if (Vector2.Distance(State.Position, State.PressPosition) < DragThreshold)
            {
                return;
            }

            // Asks the candidates from the inside out. If none wants this direction, the innermost
            // one gets the drag after all.
            var willing = dragged;
            while (willing is not null && !willing.Require<IDragHandler>().WantsDrag(State))
            {
                willing = Nearest<IDragHandler>(willing.Parent);
            }

            (dragged, State.IsDragging) = (willing ?? dragged, true);
            Send<IBeginDragHandler>(dragged, static (handler, pointer) => handler.OnBeginDrag(pointer));
            // A drag by another node cancels the click; a node that handles both can still be
            // clicked after its drag.
            if (clickable != dragged)
            {
                clickable = null;
            }

            if (pressed != dragged)
            {
                // The pressed node gets its pointer-up now, since the drag belongs to another
                // node.
                LetGo();
            }
        }

        Send<IDragHandler>(dragged, static (handler, pointer) => handler.OnDrag(pointer));
    }

    private static void Release()
    {
        LetGo();
        // The click needs the same nearest handler under the pointer as at the press. If both are
        // null, Send does nothing.
        if (clickable == Nearest<IPointerClickHandler>(State.Hit))
        {
            Send<IPointerClickHandler>(clickable, static (handler, pointer) => handler.OnPointerClick(pointer));
        }

        // IsDragging stays true until the handlers have run, so click and end-drag handlers can
        // still read it.
        if (State.IsDragging)
        {
            Send<IEndDragHandler>(dragged, static (handler, pointer) => handler.OnEndDrag(pointer));
        }

        (clickable, dragged, State.IsDragging) = (null, null, false);
    }

    private static void LetGo()
    {
        Send<IPointerUpHandler>(pressed, static (handler, pointer) => handler.OnPointerUp(pointer));
        pressed = null;
    }

    private static Node? Nearest<T>(Node? node) where T : class
    {
        for (; node is not null; node = node.Parent)
        {
            for (var i = 0; i < node.Components.Count; i++)
            {
                if (node.Components[i] is T and Component { IsActiveAndEnabled: true })
                {
                    return node;
                }
            }
        }

        return null;
    }

    /// <summary>
    /// A null node is ignored. Enabled state and component count are read afresh on each turn,
    /// because a handler may change them, and an exception is logged so that the remaining handlers
    /// still run.
    /// </summary>
    private static void Send<T>(Node? node, Action<T, PointerEvent> call) where T : class
    {
        for (var i = 0; node is not null && i < node.Components.Count; i++)
        {
            if (node.Components[i] is not (T handler and Component { IsActiveAndEnabled: true }))
            {
                continue;
            }

            try
            {
                call(handler, State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"A pointer event of {handler}");
            }
        }
    }
}
