/*
 * Packs a quad's corner into a vertex and tells the graphics card how to read it, so the order and
 * sizes of the fields must match the declaration.
 */
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Desktop;

/// <summary>A corner of a quad as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal readonly record struct QuadVertex(float X, float Y, Color Color, float U, float V)
{
    /// <summary>
    /// Each offset is the sum of the sizes before it: X and Y fill bytes 0 to 7, Color 8 to 11, and
    /// U and V 12 to 19, which makes a stride of 20.
    /// </summary>
    public static readonly VertexDeclaration Declaration = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(12, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));
}
