using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Desktop;

/// <summary>The drawing device: sends a draw list to the graphics card as one vertex buffer, in as few calls as it can.</summary>
internal sealed class QuadRenderer : IDisposable
{
    /// <summary>As many as 16-bit indices can address.</summary>
    private const int MostQuadsInACall = (ushort.MaxValue + 1) / 4;

    /// <summary>The share of each frame's time that may go into loading art: 4 ms, or more where all frames are long.</summary>
    private const double UploadShare = 0.25;

    private readonly GraphicsDevice device;
    private readonly SpriteEffect effect;
    private readonly IndexBuffer indices;
    private readonly RasterizerState clipping = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly byte[] strip = new byte[1 << 20];
    private readonly CallPlan plan = new();

    /// <summary>Small until more is needed, because the driver allocates a new buffer of this size every frame.</summary>
    private QuadVertex[] vertices = new QuadVertex[1024 * 4];
    private DynamicVertexBuffer vertexBuffer;
    private long lastUpload;

    public QuadRenderer(GraphicsDevice device)
    {
        this.device = device;
        effect = new SpriteEffect(device);
        indices = CreateIndices(device);
        vertexBuffer = CreateVertexBuffer();
    }

    /// <summary>How many driver calls the last picture took.</summary>
    public int CallCount => plan.Calls.Length;

    /// <summary>Uploads some of the art that the catalog has read, or with <paramref name="atOnce"/> all of it.</summary>
    public void UploadArt(bool atOnce = false)
    {
        SpriteCatalog catalog = SpriteCatalog.Current;
        long start = Stopwatch.GetTimestamp();
        TimeSpan share = Stopwatch.GetElapsedTime(lastUpload, start) * UploadShare;
        lastUpload = start;

        // While other threads are reading, the device would have to wait for memory.
        if (catalog.IsReading && !atOnce)
            return;
        while ((atOnce || Stopwatch.GetElapsedTime(start) < share) && catalog.PageToUpload is { } page)
            UploadStrip(page);
    }

    /// <summary>Draws the view into <paramref name="area"/>, in pixels of the current render target.</summary>
    public void Draw(DrawList picture, Rectangle area)
    {
        if (picture.Quads.IsEmpty)
            return;
        plan.Make(picture);
        Upload(picture);

        var scale = new Vector2(area.Width, area.Height) / Screen.Size;
        effect.TransformMatrix = Matrix.CreateScale(scale.X, -scale.Y, 1) * Matrix.CreateTranslation(area.Left, area.Bottom, 0);
        effect.CurrentTechnique.Passes[0].Apply();
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipping;
        device.SamplerStates[0] = SamplerState.LinearClamp;
        device.SetVertexBuffer(vertexBuffer);
        device.Indices = indices;

        foreach (ref readonly Batch batch in plan.Calls)
        {
            if (TextureOf(batch.Page) is not { } texture)
                continue;
            device.Textures[0] = texture;
            Rectangle clip = ToPixels(batch.Clip, area, scale);
            if (device.ScissorRectangle != clip)
                device.ScissorRectangle = clip;
            DrawQuads(batch.First, batch.First + batch.Count);
        }
    }

    /// <summary>The page's texture on the graphics card, brought up to date; null for a page that has no pixels.</summary>
    public Texture2D? TextureOf(TexturePage page)
    {
        Texture2D? texture = page.DeviceTexture is Texture2D { IsDisposed: false } kept ? kept : null;
        if (page.PendingPixels is { } pixels)
        {
            (int top, int end) = texture is not null && page.ChangedRows is { } changed ? changed : (0, page.Height);
            (page.PendingPixels, page.ChangedRows) = (null, null);
            page.DeviceTexture = texture ??= new Texture2D(device, page.Width, page.Height);
            int rowBytes = page.Width * TexturePage.BytesPerPixel;
            texture.SetData(0, new Rectangle(0, top, page.Width, end - top), pixels, top * rowBytes, (end - top) * rowBytes);
        }

        return texture;
    }

    public void Dispose()
    {
        effect.Dispose();
        indices.Dispose();
        clipping.Dispose();
        vertexBuffer.Dispose();
    }

    private static IndexBuffer CreateIndices(GraphicsDevice device)
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 1, 3, 2];
        ushort[] all = new ushort[MostQuadsInACall * corners.Length];
        for (int i = 0; i < all.Length; i++)
            all[i] = (ushort)((i / corners.Length * 4) + corners[i % corners.Length]);
        var buffer = new IndexBuffer(device, IndexElementSize.SixteenBits, all.Length, BufferUsage.WriteOnly);
        buffer.SetData(all);
        return buffer;
    }

    private static Rectangle ToPixels(in Rect clip, Rectangle area, Vector2 scale)
    {
        int left = area.Left + (int)MathF.Round(clip.Left * scale.X);
        int right = area.Left + (int)MathF.Round(clip.Right * scale.X);
        int top = area.Bottom - (int)MathF.Round(clip.Top * scale.Y);
        int bottom = area.Bottom - (int)MathF.Round(clip.Bottom * scale.Y);
        return Rectangle.Intersect(new Rectangle(left, top, right - left, bottom - top), area);
    }

    // Changing the base vertex makes the driver set up the vertex layout again, so it only changes when the indices run out.
    private void DrawQuads(int first, int end)
    {
        while (first < end)
        {
            int offset = first % MostQuadsInACall;
            int count = Math.Min(MostQuadsInACall - offset, end - first);
            device.DrawIndexedPrimitives(PrimitiveType.TriangleList, (first - offset) * 4, offset * 6, count * 2);
            first += count;
        }
    }

    private DynamicVertexBuffer CreateVertexBuffer() =>
        new(device, QuadVertex.Declaration, vertices.Length, BufferUsage.WriteOnly);

    /// <summary>
    /// Sends the next rows of a page's block. MonoGame only takes pixels from arrays, so they are copied into one.
    /// </summary>
    private void UploadStrip(TexturePage page)
    {
        Texture2D texture = page.DeviceTexture as Texture2D ?? new(device, page.Width, page.Height);
        page.DeviceTexture = texture;
        int rowBytes = page.Width * TexturePage.BytesPerPixel;
        int rows = Math.Min(strip.Length / rowBytes, page.Height - page.RowsTaken);
        page.PendingBlock!.Bytes.Slice(page.RowsTaken * rowBytes, rows * rowBytes).CopyTo(strip);
        texture.SetData(0, new Rectangle(0, page.RowsTaken, page.Width, rows), strip, 0, rows * rowBytes);
        page.RowsTaken += rows;
        if (page.RowsTaken == page.Height)
            page.PendingBlock = null;
    }

    private void Upload(DrawList picture)
    {
        ReadOnlySpan<Quad> quads = picture.Quads;
        if (quads.Length * 4 > vertices.Length)
        {
            vertices = new QuadVertex[quads.Length * 8];
            vertexBuffer.Dispose();
            vertexBuffer = CreateVertexBuffer();
        }

        for (int i = 0; i < picture.Batches.Length; i++)
            WriteCorners(quads.Slice(picture.Batches[i].First, picture.Batches[i].Count), plan.PlaceOf(i));
        vertexBuffer.SetData(vertices, 0, quads.Length * 4, SetDataOptions.Discard);
    }

    private void WriteCorners(ReadOnlySpan<Quad> quads, int first)
    {
        for (int i = 0; i < quads.Length; i++)
        {
            ref readonly Quad quad = ref quads[i];
            (Vector2 right, Vector2 up, Vector2 origin) = quad.Place;
            Span<QuadVertex> corners = vertices.AsSpan((first + i) * 4, 4);
            corners[0] = new QuadVertex(origin.X, origin.Y, quad.Color, quad.UvMin.X, quad.UvMin.Y);
            corners[1] = new QuadVertex(origin.X + right.X, origin.Y + right.Y, quad.Color, quad.UvMax.X, quad.UvMin.Y);
            corners[2] = new QuadVertex(origin.X + up.X, origin.Y + up.Y, quad.Color, quad.UvMin.X, quad.UvMax.Y);
            corners[3] = new QuadVertex(corners[1].X + up.X, corners[1].Y + up.Y, quad.Color, quad.UvMax.X, quad.UvMax.Y);
        }
    }
}
