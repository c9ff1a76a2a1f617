using System.Runtime.InteropServices;

namespace Greenstack.Engine;

/// <summary>The renderers of one sorting group in drawing order, sorted only after a change.</summary>
internal sealed class RenderQueue
{
    private readonly List<Renderer> renderers = [];
    private bool isUnsettled;

    /// <summary>Back to front.</summary>
    public ReadOnlySpan<Renderer> Sorted
    {
        get
        {
            if (isUnsettled)
                Sort();
            return CollectionsMarshal.AsSpan(renderers);
        }
    }

    public void Add(Renderer renderer)
    {
        renderers.Add(renderer);
        isUnsettled = true;
    }

    public void Remove(Renderer renderer) => renderers.Remove(renderer);

    public void Unsettle() => isUnsettled = true;

    public void Draw(DrawList list, (SortingLayer Layer, int Order)? lowest = null)
    {
        foreach (Renderer renderer in Sorted)
        {
            if (lowest is not var (layer, order) || (renderer.Layer == layer ? renderer.Order >= order : renderer.Layer > layer))
                renderer.Draw(list);
        }
    }

    public static bool IsInFrontOf(Renderer a, Renderer b)
    {
        if (a.Layer != b.Layer)
            return a.Layer > b.Layer;
        return a.Order != b.Order ? a.Order > b.Order : SceneObject.CompareTreeOrder(a.Owner, b.Owner) > 0;
    }

    // Insertion sort: stable, free of garbage, and quick on a list in which only a few have moved.
    private void Sort()
    {
        isUnsettled = false;
        Span<Renderer> items = CollectionsMarshal.AsSpan(renderers);
        for (int i = 1; i < items.Length; i++)
        {
            Renderer moving = items[i];
            int place = i;
            for (; place > 0 && IsInFrontOf(items[place - 1], moving); place--)
                items[place] = items[place - 1];
            items[place] = moving;
        }
    }
}
