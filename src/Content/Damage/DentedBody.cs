using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>Shows dents in a car's body, until it is repaired. Only the picture changes.</summary>
internal sealed class DentedBody(CarModel model, DentRules rules)
{
    /// <summary>Metres below which a hit leaves no dent, and by which a second hit in the same place has to be deeper.</summary>
    private const float Shallowest = 0.03f;

    /// <summary>Metres between two dents at least.</summary>
    private const float Apart = 0.55f;

    private const int MaxDents = 6;

    /// <summary>Frames within which one hit may change a car several times. Only its last state is worth the work of showing it.</summary>
    public const int FramesOfHit = 2;

    /// <summary>Metres above the road: the lower edge of a bumper.</summary>
    private const float MinPlace = 0.45f;

    /// <summary>Metres above the road: the upper edge of a bumper.</summary>
    private const float MaxPlace = 0.65f;

    /// <summary>The square of a push's horizontal share below which it comes from above or below.</summary>
    private const float FlattestPush = 0.25f;

    /// <summary>
    /// Small dents of a worn car, in the order in which they appear: the place between nose and tail from 1 to -1, the height relative to
    /// the car's, and metres of radius and depth. The first is on the side that was hit last, the next on the other, and so on.
    /// </summary>
    private static readonly (float Along, float Height, float Radius, float Depth)[] Knocks =
    [
        (0.02f, 0.46f, 0.42f, 0.07f),
        (0.1f, 0.42f, 0.36f, 0.06f),
        (-0.62f, 0.5f, 0.34f, 0.06f),
        (0.5f, 0.5f, 0.3f, 0.05f),
        (0.05f, 0.9f, 0.45f, 0.07f),
        (-0.3f, 0.44f, 0.4f, 0.08f),
        (-0.28f, 0.4f, 0.36f, 0.08f),
        (-0.7f, 0.5f, 0.36f, 0.07f),
    ];

    private readonly MeshRenderer _shell = model.Shell;

    /// <summary>The glass that the driver sees in the mirrors' housings. Traffic cars have none.</summary>
    private readonly MeshRenderer? _mirrors = model
        .Body.GetAllInChildren<MeshRenderer>()
        .Find(static part => part.Materials is [{ IsRearView: true }]);

    private readonly List<Dent> _dents = [];
    private readonly List<Dent> _knocks = [];
    private readonly List<(SceneObject Part, Vector3 Place)> _attached = [];
    private readonly RearWear? _rear = model.Size.Y > rules.MaxHeightOfLooseRear ? null : new(model, rules.RearFromAhead);
    private readonly FrontWear? _front = rules.LoosensFront ? new(model) : null;
    private Dent[]? _shown;
    private Meshes _whole;

    public Dent[] Dents => _shown ?? [];

    /// <summary>The car's mesh without damage.</summary>
    public Mesh Whole => _shown == null ? _shell.Mesh! : _whole.Near!;

    /// <param name="strength">From 0 to 1.</param>
    public void Add(Crash crash, float strength)
    {
        var contact = crash.Contact;
        var push = model.Transform.InverseTransformDirection(contact.Normal) with { Y = 0 };
        if (push.LengthSquared() < FlattestPush || _shell.Mesh is not { } mesh)
            return;
        push = Vector3.Normalize(push);
        var place = model.Transform.InverseTransformPoint(contact.Point);
        place.Y = Math.Clamp(place.Y, MinPlace, MaxPlace);
        var old = _dents.FindIndex(dent => Vector3.Distance(dent.Place, place) < Apart);
        var deepest = float.Lerp(rules.MaxDepthAtSides, rules.MaxDepthAtEnds, push.Z * push.Z);
        var before = rules.AddsUp && old >= 0 ? MathF.Min(_dents[old].Depth, deepest) : 0;
        var depth = before + (deepest - before) * strength * rules.CrushedAtOnce;
        var isNew = depth >= Shallowest && (old < 0 ? _dents.Count < MaxDents : depth >= _dents[old].Depth + Shallowest);
        if (_shown == null)
            Remember(mesh);
        var hasLoosened = _rear?.Add(place, strength, _whole.Near!) == true;
        hasLoosened |= _front?.Add(place, push, strength, _whole.Near!) == true;
        if (!hasLoosened && !isNew)
            return;
        if (isNew)
            AddDent(crash.HalfWidth, place, push, depth, old);
        Show().Forget();
    }

    /// <summary>Gives a worn body small dents in places that no hit has reached.</summary>
    /// <param name="wear">From 0 to 1.</param>
    /// <param name="side">The side with the first one: -1 for left, 1 for right.</param>
    public void Knock(float wear, int side)
    {
        var count = (int)(wear * Knocks.Length);
        if (count <= _knocks.Count || _shell.Mesh is not { } mesh)
            return;
        if (_shown == null)
            Remember(mesh);
        for (var i = _knocks.Count; i < count; i++)
        {
            var (along, height, radius, depth) = Knocks[i];
            var (push, place) = (new Vector3(i % 2 == 0 ? -side : side, 0, 0), new Vector3(0, height, along / 2) * model.Size);
            var start = StartOf(_whole.Near!, place, push, radius / 2);
            _knocks.Add(new(place + push * start, push, start, radius, depth) { Radius = radius });
        }
        Show().Forget();
    }

    public void Repair()
    {
        _rear?.Repair();
        _front?.Repair();
        if (_shown == null)
            return;
        _dents.Clear();
        _knocks.Clear();
        _shown = null;
        Use(_whole);
        foreach (var (part, place) in _attached)
            part.Transform.LocalPosition = place;
        ShowLamps(rear: null, []);
    }

    private void AddDent(float halfWidth, Vector3 place, Vector3 push, float depth, int old)
    {
        halfWidth = Math.Clamp(halfWidth * rules.Widening, rules.MinHalfWidth, rules.MaxHalfWidth);
        var dent = new Dent(place, push, StartOf(_whole.Near!, place, push, halfWidth), halfWidth, depth) { Folding = rules.Folding };
        if (old >= 0)
            _dents[old] = dent.Over(_dents[old]);
        else
            _dents.Add(dent);
    }

    private void Remember(Mesh mesh)
    {
        _whole = new(mesh, _shell.FarMesh, _shell.CloseUp, _mirrors?.CloseUp);
        if (_attached.Count > 0)
            return;
        var lights = model.Body.GetAllInChildren<Lamp>(includeInactive: true).Select(static lamp => lamp.SceneObject);
        var glows = model
            .Body.GetAllInChildren<MeshRenderer>(includeInactive: true)
            .Where(static part => part.Mesh == LampGlow.Quad)
            .Select(static part => part.SceneObject);
        foreach (var part in lights.Concat(glows).Concat(model.Exhausts))
            _attached.Add((part, part.Transform.LocalPosition));
    }

    /// <summary>The new meshes take more than a frame, so the crash goes on meanwhile.</summary>
    private async Task Show()
    {
        var (hits, rear, front, (near, far, closeUp, mirrors)) = (_dents.ToArray(), _rear?.Damage, _front?.Panels, _whole);
        Dent[] dents = [.. hits, .. _knocks];
        _shown = dents;
        await model.Host.Tasks.Frames(FramesOfHit);
        if (_shown != dents)
            return;
        var (glass, farGlass) = (new BrokenGlass(model, dents), new BrokenGlass(model, dents, hasCracks: false));
        // Nobody looks under a bonnet from afar.
        var emptyFront = front?.Select(static panel => panel with { Inside = null }).ToArray();
        var hubs = model.Wheels.Select(static wheel => wheel.Hub.Transform.LocalPosition).ToArray();
        var bent = await model.Host.Tasks.InBackground(() =>
            new Meshes(
                Near: DentedMesh.Of(
                    rules.HasUndercarriage ? Undercarriage.AddTo(near!, hubs) : near!,
                    dents,
                    DentedMesh.NearTolerance,
                    rear,
                    glass,
                    front
                ),
                Far: far == null ? null : DentedMesh.Of(far, dents, DentedMesh.FarTolerance, rear, farGlass, emptyFront),
                CloseUp: closeUp == null ? null : closeUp with { Mesh = OfCabin(closeUp) },
                Mirrors: mirrors == null ? null : mirrors with { Mesh = OfCabin(mirrors) }
            )
        );
        // It was hit again or repaired.
        if (_shown != dents)
            return;
        Use(bent);
        foreach (var (part, place) in _attached)
            part.Transform.LocalPosition = DentedMesh.Move(rear?.Move(place) ?? place, dents);
        ShowLamps(rear, dents);

        Mesh OfCabin(CloseUp whole) =>
            DentedMesh.Of(
                ShakenMirror.Turn(whole, hits),
                [.. hits.Select(static hit => hit with { LidFolds = 0.3f })],
                DentedMesh.NearTolerance
            );
    }

    private void ShowLamps(RearDamage? rear, Dent[] dents)
    {
        RearDamage.ShowLamps(model, rear);
        foreach (var (part, place) in _attached)
        {
            var isWhole = !BrokenGlass.Breaks(place, dents) && rear?.Breaks(place) != true;
            if (rules.DarkensLamps)
                part.SetActive(isWhole);
            else if (part.Get<Lamp>() is { } light)
                light.Enabled = isWhole;
        }
    }

    private void Use(in Meshes meshes)
    {
        (_shell.Mesh, _shell.FarMesh, _shell.CloseUp) = (meshes.Near, meshes.Far, meshes.CloseUp);
        _mirrors?.CloseUp = meshes.Mirrors;
    }

    /// <summary>
    /// The distance along the push at which the body begins in front of the place. Flat panels have few vertices, so a strip
    /// without any is widened.
    /// </summary>
    internal static float StartOf(Mesh mesh, Vector3 place, Vector3 push, float halfWidth)
    {
        var (aside, start) = (new Vector3(push.Z, 0, -push.X), float.MaxValue);
        for (; start == float.MaxValue; halfWidth *= 2)
            foreach (ref readonly var vertex in mesh.Vertices.AsSpan())
                if (MathF.Abs(Vector3.Dot(vertex.Position - place, aside)) < halfWidth)
                    start = MathF.Min(start, Vector3.Dot(vertex.Position, push));
        return start;
    }

    private readonly record struct Meshes(Mesh? Near, Mesh? Far, CloseUp? CloseUp, CloseUp? Mirrors);
}
