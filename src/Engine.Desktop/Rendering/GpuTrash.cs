using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Queues the GL objects of finalized resources until the render thread can delete them.</summary>
internal sealed class GpuTrash
{
    private readonly ConcurrentQueue<(uint Array, uint Vertices, uint Indices)> _meshes = new();
    private readonly ConcurrentQueue<uint> _textures = new();

    public void Add(uint array, uint vertices, uint indices) => _meshes.Enqueue((array, vertices, indices));

    public void Add(uint texture) => _textures.Enqueue(texture);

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
