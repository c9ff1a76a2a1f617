/*
 * Receives the layer and the already offset order from CanvasOffsetSorter and copies them to the
 * emitter, if one is found.
 */
namespace Greenstack.Game;

/// <summary>Sorts the particles on its object.</summary>
public sealed class ParticleSortFromCanvasOffset : CanvasOffsetSorter
{
    protected override void Sort(SortingLayer layer, int order)
    {
        if (Owner.Find<ParticleEmitter>() is { } particles)
        {
            particles.Layer = layer;
            particles.Order = order;
        }
    }
}
