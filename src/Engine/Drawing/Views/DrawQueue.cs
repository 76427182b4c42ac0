using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Collects the meshes that a camera sees, sorts them into drawing order, and combines equal ones into single draw calls.
/// </summary>
public sealed class DrawQueue
{
    const int FirstSeeThrough = 2500;
    const int Faded = 3000;

    Item[] _items = new Item[256];
    ulong[] _keys = new ulong[256];
    int[] _order = new int[256];
    DrawRecord[] _records = new DrawRecord[256];
    int _itemCount, _recordCount;

    /// <summary>Distance in metres up to which outlines are drawn.</summary>
    public float OutlineReach { get; set; }

    record struct Item(Mesh Mesh, int FirstIndex, int IndexCount, Material Material, Shader Shader, int FirstRecord, int Records, bool IsFaded, bool IsOutlined);

    /// <summary>Adds a mesh at a distance from the camera. Returns the data for the graphics card, which the caller has to fill.</summary>
    public Span<DrawRecord> Add(Mesh mesh, Material material, Shader shader, float distance, float opacity = 1, int level = 0, int firstIndex = 0,
        int indexCount = -1, int count = 1)
    {
        if (_itemCount == _items.Length)
        {
            Array.Resize(ref _items, _itemCount * 2);
            Array.Resize(ref _keys, _itemCount * 2);
            Array.Resize(ref _order, _itemCount * 2);
        }
        while (_recordCount + count > _records.Length)
            Array.Resize(ref _records, _records.Length * 2);

        var queue = material.Queue < 0 ? shader.Queue : material.Queue;
        var isFaded = opacity < 1 && shader.Blend == Blend.None;
        if (isFaded)
            queue = Math.Max(queue, Faded);
        _order[_itemCount] = _itemCount;
        // Surfaces that add light look the same in any order. They are therefore not sorted by distance, so that equal sparks of many
        // effects can share a draw call.
        _keys[_itemCount] = (ulong)(ushort)queue << 48 | (queue < FirstSeeThrough || shader.Blend == Blend.Add
            ? (ulong)(ushort)material.Number << 32 | (ulong)(uint)mesh.Number << 4 & 0xFFFFFFFF | (uint)level & 15
            : (ulong)~BitConverter.SingleToUInt32Bits(MathF.Max(distance, 0)) << 16 | (ushort)material.Number);
        _items[_itemCount++] = new(mesh, firstIndex, indexCount < 0 ? mesh.IndexCount : indexCount, material, shader, _recordCount, count, isFaded,
            shader.HasOutline && !isFaded && distance < OutlineReach);
        _recordCount += count;
        return _records.AsSpan(_recordCount - count, count);
    }

    /// <summary>Writes all draw calls and their data in the right order, and empties the queue.</summary>
    internal void Finish(List<DrawBatch> batches, DrawView data)
    {
        batches.Clear();
        _keys.AsSpan(0, _itemCount).Sort(_order.AsSpan(0, _itemCount));
        for (var i = 0; i < _itemCount; i++)
        {
            ref readonly var item = ref _items[_order[i]];
            var at = data.Reserve(item.Records * DrawRecord.Units);
            MemoryMarshal.Cast<DrawRecord, Vector4>(_records.AsSpan(item.FirstRecord, item.Records)).CopyTo(data.Data.AsSpan(at));
            // For a mesh with bones, the data holds no position, so it cannot be tested whether the mesh is mirrored.
            var isMirrored = item.Mesh.Skeleton is null && _records[item.FirstRecord].IsMirrored;
            if (i > 0 && batches[^1].IsMirrored == isMirrored && Joins(batches[^1], item))
                batches[^1] = batches[^1] with { Count = batches[^1].Count + item.Records };
            else
                batches.Add(new(item.Mesh, item.FirstIndex, item.IndexCount, item.Material, item.Shader, at, item.Records, item.IsFaded, item.IsOutlined,
                    _keys[i] < (ulong)FirstSeeThrough << 48, isMirrored));
        }
        _items.AsSpan(0, _itemCount).Clear();
        _itemCount = 0;
        _recordCount = 0;
    }

    static bool Joins(in DrawBatch batch, in Item item) =>
        batch.Mesh == item.Mesh && batch.FirstIndex == item.FirstIndex && batch.Material == item.Material && batch.IsOutlined == item.IsOutlined
            && !item.IsFaded && !batch.IsFaded;
}
