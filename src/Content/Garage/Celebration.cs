/*
 * Builds the garage's particle emitters and plays them on request. Build hangs rings of nozzles
 * under one scene object and hands them to two components: the upgrade sparks go to a
 * StatUpgradedParticle, the fountains and confetti to this one, whose GreetNewCar sets them off
 * together. StartEngine needs SetDependencies to have run, since it asks the car controller which
 * car is selected.
 */
using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Content.Screens;
using Slipline.Content.Sounds;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;

namespace Slipline.Content.Garage;

/// <summary>The particles that celebrate a purchase in the garage: sparks for an upgrade, confetti for a car.</summary>
public sealed class Celebration : Component
{
    private const float TableRadius = 2.9f;
    private const float EngineVolume = 0.7f;

    private static readonly Color[] PaperColors = [Theme.Accent, Color.White, Color.Hex(0xFF4F9A), Theme.Gem, Theme.Coin];

    private static readonly ParticleLook Paper = new()
    {
        Burst = 26,
        Rate = 18,
        Duration = 1.6f,
        Lifetime = (3, 5),
        Size = (0.05f, 0.09f),
        Speed = (5, 13),
        Spread = 26,
        Gravity = 1.7f,
        Drag = 2.8f,
        MaxCount = 56,
        Map = EffectTextures.Paint("paper", 16, 16, static (x, y) => MathF.Abs(x - 0.5f) < 0.42f && MathF.Abs(y - 0.5f) < 0.24f ? 1 : 0),
    };

    /// <summary>
    /// Rate times the longest Lifetime, plus the Burst, is 110 * 1 + 10 = 120, the MaxCount. Static
    /// fields initialise in the order of the text, so this one must stay above UpgradeSparks, which
    /// copies it.
    /// </summary>
    private static readonly ParticleLook Fountain = CarEffects.CrashSparks with
    {
        Rate = 110,
        Burst = 10,
        Duration = 1.8f,
        Lifetime = (0.5f, 1),
        Size = (0.02f, 0.035f),
        Speed = (4, 7.5f),
        Spread = 8,
        Gravity = 7,
        Drag = 0.5f,
        MaxCount = 120,
    };

    /// <summary>
    /// The map is a slim ellipse: it fades to zero 0.28 from the middle across and 0.5 along. Max
    /// keeps the base from going negative, where Pow with an exponent of 1.5 would give NaN.
    /// </summary>
    private static readonly ParticleLook UpgradeSparks = Fountain with
    {
        Rate = 60,
        Burst = 8,
        Duration = 0.2f,
        Speed = (1.5f, 4.5f),
        Spread = 22,
        Gravity = 2,
        Drag = 1.6f,
        StartColor = Theme.Accent * 3,
        EndColor = Theme.Accent.WithAlpha(0),
        MaxCount = 24,
        // The usual sparks are orange.
        Map = EffectTextures.Paint(
            "upgrade spark",
            32,
            32,
            static (x, y) => MathF.Pow(MathF.Max(0, 1 - new Vector2((x - 0.5f) * 3.6f, (y - 0.5f) * 2).LengthSquared()), 1.5f)
        ),
    };

    private IPlayerCarSkinController _cars = null!;
    private IAudioSourceService _sounds = null!;

    public required IReadOnlyList<ParticleEmitter> Fireworks { get; init; }

    public void SetDependencies(IPlayerCarSkinController cars, IAudioSourceService sounds) => (_cars, _sounds) = (cars, sounds);

    public static SceneObject Build()
    {
        var item = new SceneObject("Celebration");
        item.Add(new StatUpgradedParticle { Particles = [.. Ring(item, 12, 1.9f, 5, static _ => UpgradeSparks)] });
        // Ten confetti nozzles take five colours in turn, so nozzles 0 and 5, which face each
        // other across the table, share one. Spreading the lazy Ring into the list is what creates
        // the nozzles.
        item.Add(
            new Celebration
            {
                Fireworks =
                [
                    .. Ring(item, 6, TableRadius, 4, static _ => Fountain),
                    .. Ring(item, 10, TableRadius, 24, static i => PaperOf(PaperColors[i % PaperColors.Length])),
                ],
            }
        );
        return item;
    }

    public void GreetNewCar()
    {
        foreach (var emitter in Fireworks)
            emitter.Play();
    }

    /// <summary>The new car's engine starts.</summary>
    public void StartEngine()
    {
        // First throws if no car in the list has the selected hash.
        var engine = CarSetups.Of(CarList.All.First(car => car.Hash == _cars.GetSelectedSkinHash())).Engine;
        _sounds.Play2DSoundAsync(GameSounds.Load($"car/start-{engine.Name}"), EngineVolume, 1, default).Forget();
    }

    private static ParticleLook PaperOf(Color color) => Paper with { StartColor = color, EndColor = color.WithAlpha(0.5f) };

    /// <summary>Places emitters around the car that point up and some degrees inward.</summary>
    private static IEnumerable<ParticleEmitter> Ring(SceneObject parent, int count, float radius, float lean, Func<int, ParticleLook> look)
    {
        for (var i = 0; i < count; i++)
        {
            var yaw = 360f * i / count;
            var nozzle = new SceneObject("Nozzle", parent);
            nozzle.Transform.LocalPosition = Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)) * radius;
            // A lean of 0 would point straight up; the confetti's 24 tips each nozzle 24 degrees
            // toward the middle.
            nozzle.Transform.LocalRotation = Angles.FromEuler(lean - 90, yaw, 0);
            yield return nozzle.Add(new ParticleEmitter(look(i)));
        }
    }
}
