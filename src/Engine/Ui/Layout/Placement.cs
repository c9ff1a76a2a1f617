namespace Greenstack.Engine;

/// <summary>
/// Places widgets within an expression. Distances are as in a picture: x to the right and y <b>downwards</b>. None of these
/// moves the pivot, so a placed widget still swells and turns about its middle.
/// </summary>
public static class Placement
{
    extension<T>(T widget)
        where T : Widget
    {
        /// <summary>Puts the upper left corner at a point measured from the parent's upper left corner.</summary>
        public T At(float x, float y) => widget.At(x, y, Anchor.TopLeft);

        public T At(float x, float y, float width, float height) => widget.At(x, y).Sized(width, height);

        /// <summary>Puts the <paramref name="handle"/>, such as <see cref="Anchor.Right"/>, at that point.</summary>
        public T At(float x, float y, Vector2 handle) => widget.Pin(Anchor.TopLeft, x, y, handle);

        public T CenterAt(float x, float y) => widget.At(x, y, Anchor.Center);

        /// <summary>
        /// Puts the widget's handle on a point of its parent, then shifts it. Unless given, the handle is the
        /// same point of the widget.
        /// </summary>
        public T Pin(Vector2 anchor, float x = 0, float y = 0, Vector2? handle = null)
        {
            widget.AnchorMin = widget.AnchorMax = anchor;
            widget.Handle = handle ?? anchor;
            widget.AnchoredPosition = new Vector2(x, -y);
            return widget;
        }

        /// <summary>Covers the parent, less a margin.</summary>
        public T Stretch(Edges margin = default)
        {
            widget.AnchorMin = Vector2.Zero;
            widget.AnchorMax = Vector2.One;
            widget.Margin = margin;
            return widget;
        }

        /// <summary>Spans the parent's width less a margin on both sides; its vertical place stays as it was.</summary>
        public T StretchX(float margin = 0)
        {
            widget.AnchorMin = widget.AnchorMin with { X = 0 };
            widget.AnchorMax = widget.AnchorMax with { X = 1 };
            widget.Margin = widget.Margin with { Left = margin, Right = margin };
            return widget;
        }

        public T Sized(float width, float height) => widget.Wide(width).Tall(height);

        public T Sized(float side) => widget.Sized(side, side);

        public T Wide(float width)
        {
            widget.Width = width;
            return widget;
        }

        public T Tall(float height)
        {
            widget.Height = height;
            return widget;
        }

        /// <summary>Takes the room that is left in a row or column.</summary>
        public T Flexible(float share = 1)
        {
            widget.Flex = share;
            return widget;
        }

        public T ShownWhen(Func<bool> condition)
        {
            widget.VisibleWhen = condition;
            return widget;
        }
    }

    extension<T>(T node)
        where T : SceneObject
    {
        public T Named(string name)
        {
            node.Name = name;
            return node;
        }

        public T With(Component component)
        {
            node.Add(component);
            return node;
        }

        public T Holding(params ReadOnlySpan<SceneObject> children)
        {
            foreach (SceneObject child in children)
                node.AddChild(child);
            return node;
        }
    }
}
