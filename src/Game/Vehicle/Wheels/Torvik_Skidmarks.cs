/*
 * Stores marks in a fixed ring and draws them as strips in one mesh, with four vertices reserved
 * for each slot. AddSkidMark returns a running number, which the caller passes back as lastIndex
 * to continue its strip, or -1 to begin one. Adding and cleaning only set a flag; LateUpdate then
 * rewrites the vertices once for all changes of the frame.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>Skid marks on the ground in a ring buffer: new marks replace the oldest.</summary>
public sealed class Torvik_Skidmarks(Material? look) : Component, ILateUpdate
{
    private const int MaxMarks = 1024;
    private const float GroundOffset = 0.02f;
    /// <summary>
    /// Squared, so marks of a strip are at least about 0.32 apart.
    /// </summary>
    private const float MinDistanceSquared = 0.1f;
    private const float MaxGap = 2.5f;

    private struct MarkSection
    {
        public Vector3 pos;
        public Vector3 normal;
        public Vector3 posl;
        public Vector3 posr;
        public float intensity;
        /// <summary>
        /// Running number of the previous mark, not its slot; negative at the start of a strip.
        /// </summary>
        public int lastIndex;
    }

    private readonly MarkSection[] _sections = new MarkSection[MaxMarks];
    private readonly Mesh _mesh = new("skidmarks", new Vertex[MaxMarks * 4], [Triangles()]);
    /// <summary>
    /// Counts on past MaxMarks; the slot is the remainder, so mark 1030 goes to slot 6 and replaces
    /// mark 6.
    /// </summary>
    private int _numMarks;
    private bool _updated;

    public int AddSkidMark(Vector3 pos, Vector3 normal, float intensity, float width, int lastIndex)
    {
        if (intensity < 0 || pos == default || normal == default)
            return -1;
        // Too close to the previous mark: nothing is stored, but the same number is returned, so
        // the strip can go on from it.
        if (lastIndex >= 0 && Vector3.DistanceSquared(_sections[lastIndex % MaxMarks].pos, pos) < MinDistanceSquared)
            return lastIndex;

        var section = new MarkSection
        {
            pos = pos + normal * GroundOffset,
            normal = normal,
            intensity = MathF.Min(1, intensity),
            lastIndex = lastIndex,
        };
        // The first mark of a strip has no direction yet, so both edges coincide until the second
        // mark arrives.
        section.posl = section.posr = section.pos;
        if (lastIndex >= 0)
        {
            ref var last = ref _sections[lastIndex % MaxMarks];
            var side = Vector3.Cross(section.pos - last.pos, normal);
            side = side.Length() > 1e-5f ? Vector3.Normalize(side) * (width / 2) : default;
            (section.posl, section.posr) = (section.pos + side, section.pos - side);
            // The second mark gives the direction, so the first one gets its width now. The ref is
            // needed to change the stored section and not a copy.
            if (last.lastIndex < 0)
                (last.posl, last.posr) = (last.pos + side, last.pos - side);
        }
        _sections[_numMarks % MaxMarks] = section;
        _updated = true;
        return _numMarks++;
    }

    public void Clean()
    {
        // The old sections stay in the array, but Draw skips slots from _numMarks upwards.
        _numMarks = 0;
        _updated = true;
    }

    public void LateUpdate()
    {
        if (!_updated)
            return;
        _updated = false;
        for (var i = 0; i < MaxMarks; i++)
            Draw(i);
        _mesh.Refresh();
    }

    protected override void OnWake() =>
        SceneObject.Add(
            new MeshRenderer
            {
                Mesh = _mesh,
                Materials = [look ?? new Material("skidmark") { Surface = Surface.Transparent, IsDecal = true }],
                CastsShadow = false,
            }
        );

    /// <summary>
    /// Draws the segment from the previous mark to this one. If the previous one has been replaced, the segment is empty.
    /// </summary>
    private void Draw(int index)
    {
        ref readonly var section = ref _sections[index];
        // The link must point to a mark still in the ring. After 1030 marks, a link to number 7 or
        // later is drawn.
        var isSegment = index < _numMarks && section.lastIndex >= 0 && section.lastIndex > _numMarks - MaxMarks;
        ref readonly var last = ref _sections[isSegment ? section.lastIndex % MaxMarks : index];
        isSegment &= Vector3.DistanceSquared(section.pos, last.pos) < MaxGap * MaxGap;

        var corners = _mesh.Vertices.AsSpan(index * 4, 4);
        if (!isSegment)
        {
            // The index list is fixed, so an empty slot is hidden by putting its four corners on
            // one point, which leaves triangles without area.
            corners.Fill(new Vertex(_sections[0].pos, Vector3.UnitY, default, 0));
            return;
        }
        corners[0] = Corner(last.posl, last, new Vector2(0, 0));
        corners[1] = Corner(last.posr, last, new Vector2(1, 0));
        corners[2] = Corner(section.posl, section, new Vector2(0, 1));
        corners[3] = Corner(section.posr, section, new Vector2(1, 1));
    }

    private static Vertex Corner(Vector3 position, in MarkSection section, Vector2 place) =>
        new(position, section.normal, place, Color.White.WithAlpha(section.intensity).ToRgba());

    private static uint[] Triangles()
    {
        var triangles = new uint[MaxMarks * 6];
        for (uint i = 0; i < MaxMarks; i++)
        {
            var corner = i * 4;
            // Two triangles share the diagonal between corners 1 and 2: 0-2-1 and 2-3-1.
            new[] { corner, corner + 2, corner + 1, corner + 2, corner + 3, corner + 1 }.CopyTo(triangles, i * 6);
        }
        return triangles;
    }
}
