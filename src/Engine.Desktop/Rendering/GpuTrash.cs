using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// Deletes what is no longer needed in GPU memory: the GL objects of finalized resources, which wait here for the render thread, and
/// the textures of places that were left.
/// </summary>
internal sealed class GpuTrash
{
    private readonly ConcurrentQueue<(uint Array, uint Vertices, uint Indices)> _meshes = new();
    private readonly ConcurrentQueue<uint> _textures = new();
    private readonly List<WeakReference<GpuTexture>> _known = [];

    /// <summary>Counts the changes of place.</summary>
    public int Place { get; private set; }

    public void Add(uint array, uint vertices, uint indices) => _meshes.Enqueue((array, vertices, indices));

    public void Add(uint texture) => _textures.Enqueue(texture);

    public void Watch(GpuTexture texture) => _known.Add(new(texture));

    public void BeginPlace() => Place++;

    /// <summary>Expected once all textures of the current place have been used.</summary>
    public void DropTexturesOfOtherPlaces() =>
        _known.RemoveAll(known =>
        {
            if (!known.TryGetTarget(out var texture))
                return true;
            if (texture.LastPlace == Place)
                return false;
            texture.Drop();
            return true;
        });

    public void Empty(GL gl)
    {
        while (_meshes.TryDequeue(out var mesh))
        {
            gl.DeleteVertexArray(mesh.Array);
            gl.DeleteBuffer(mesh.Vertices);
            gl.DeleteBuffer(mesh.Indices);
        }
        while (_textures.TryDequeue(out var texture))
            gl.DeleteTexture(texture);
    }
}
