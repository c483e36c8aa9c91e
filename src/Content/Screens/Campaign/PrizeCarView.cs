/*
 * Builds the screen on which the player claims a won car. Build stacks the layers from back to
 * front and then writes a single timeline, in which the silhouette, flash, rays, confetti, name
 * and sound are timed around Reveal. FinishScreenClaimCar receives that timeline together with the
 * car's image and the claim button. Two small components help: Turning rotates the rays on each
 * update, and Fanfare plays the sound when the timeline calls it.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Content.Sounds;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// The screen that presents a won car: a growing silhouette, then a flash that shows the car before turning rays, under confetti.
/// </summary>
internal static class PrizeCarView
{
    /// <summary>Seconds until the flash.</summary>
    private const float Reveal = 1.1f;
    private const float RaysSize = 1900;
    /// <summary>
    /// At this speed a full turn takes about 51 seconds.
    /// </summary>
    private const float DegreesPerSecond = 7;

    public static ScreenTemplate<FinishScreenClaimCar> Template => new("PrizeCar", Build);

    private static FinishScreenClaimCar Build()
    {
        // The order of the arguments is the drawing order. The ground is at the back and is a
        // pointer target, and the white flash comes last so that it covers everything else.
        var root = Screen(
            "PrizeCar",
            Element(
                    "Ground",
                    new Image
                    {
                        Color = Theme.Dark.WithAlpha(0.97f),
                        ColorBelow = Color.Hex(0x171B2A),
                        IsTarget = true,
                    }
                )
                .Filling(),
            Element("Rays", new Image { Sprite = PaintRays(), Color = Theme.Accent })
                .Sized(RaysSize, RaysSize)
                .At(Anchor.Center, 0, -20)
                .As(out var rays),
            Element("Car", new Image()).Sized(1180, 600).At(Anchor.Center, 0, -30).As(out var car),
            Row(16, Picture(Icon.Gift, 54, Theme.Accent), Text(TypeStyle.Heading with { Color = Theme.Accent }, "Finish.NewCar"))
                .At(Anchor.Top, 0, 90)
                .As(out var headline),
            Row(
                    20,
                    Picture(Icon.Trophy, 72, Theme.Coin),
                    Text(TypeStyle.Title with { Size = 84, Color = Theme.Coin }, "Campaign.Completed")
                )
                .At(Anchor.Top, 0, 160)
                .As(out var completed),
            Row(32, Text(TypeStyle.Title with { Size = 150 }).As(out var name), StoreParts.ClassLine(out var points))
                .At(Anchor.Bottom, 0, 176)
                .As(out var plate),
            Column(0, PrimaryButton("Finish.Claim", Icon.Check).Main().As(out var claim)).At(Anchor.Bottom, 0, 64).As(out var ways),
            Confetti.Build().Hidden().As(out var confetti),
            Box(Color.White, 0).Filling().As(out var flash)
        );

        // A won car is selected at once.
        root.SceneObject.Add(new PlayerClassHolder { ClassHolder = points, CarName = name });
        root.SceneObject.Add(new CampaignCompletedNotice { Holder = completed.SceneObject });
        rays.SceneObject.Add(new Turning());

        // The name lands at the flash, and the claim button begins to fade in half a second later,
        // at 1.6 seconds.
        var show = root.NewTimeline().Fades(root).Fades(headline, 0.3f).Lands(plate, Reveal, from: 1.8f).Fades(ways, Reveal + 0.5f);
        // Black as the image's colour leaves only the outline of the car. The second key with 0
        // holds it black until Reveal, and the change to full colour takes 0.05 seconds, while the
        // flash is bright.
        show.Track<float>(light => car.Color = Color.Lerp(Color.Black, Color.White, light)).Key(0, 0).Key(Reveal, 0).Key(Reveal + 0.05f, 1);
        // The silhouette grows slowly from 0.6 to 0.85, then the revealed car springs to full size
        // by 1.5 seconds.
        show.Track<float>(scale => car.Transform.LocalScale = new Vector3(scale))
            .Key(0, 0.6f)
            .Key(Reveal, 0.85f, Ease.SineIn)
            .Key(Reveal + 0.4f, 1, Ease.CubicOut);
        show.Track<float>(alpha => rays.Color = Theme.Accent.WithAlpha(alpha))
            .Key(0, 0)
            .Key(Reveal, 0.7f, Ease.SineIn)
            .Key(Reveal + 0.6f, 0.4f);
        // The key at Reveal keeps the screen clear until then. The flash peaks at 0.8 after 0.02
        // seconds and is gone at 1.6, when the button starts to appear.
        show.Track<float>(alpha => flash.Color = Color.White.WithAlpha(alpha))
            .Key(0, 0)
            .Key(Reveal, 0)
            .Key(Reveal + 0.02f, 0.8f)
            .Key(Reveal + 0.5f, 0, Ease.CubicOut);
        // The value climbs evenly and reaches 1 only at the last key, so the confetti is switched
        // on at 0.9 seconds, just before the flash. Playing the timeline again starts from 0 and
        // hides it first.
        show.Track<float>(shown => confetti.SceneObject.SetActive(shown >= 1)).Key(0, 0).Key(Reveal - 0.2f, 1, Ease.Linear);
        // The sound starts early, at 1.1 - 0.7 = 0.4 seconds, so that its drum falls on the flash.
        // Reveal must stay longer than SecondsToDrum for this to work.
        show.Call(Reveal - Fanfare.SecondsToDrum, root.SceneObject.Add(new Fanfare()).Play);
        return root.SceneObject.Add(
            new FinishScreenClaimCar
            {
                CarIcon = car,
                ClaimButton = claim,
                ShowTimeline = show,
            }
        );
    }

    private static Sprite PaintRays() =>
        new(
            Pictures.Paint(
                "rays",
                384,
                384,
                static (x, y) =>
                {
                    // The radius is 0 in the centre, 1 at the middle of an edge and about 1.41 in
                    // a corner.
                    var radius = 2 * Vector2.Distance(new(x, y), new(0.5f));
                    // The sine gives 14 rays around the circle. Doubling and clamping it makes
                    // them solid where the sine is above 0.25 and empty below -0.25, with a soft
                    // edge between.
                    var ray = Math.Clamp(0.5f + 2 * MathF.Sin(14 * MathF.Atan2(y - 0.5f, x - 0.5f)), 0, 1);
                    // Everything beyond radius 1 is transparent, so the corners of the square do
                    // not show while it turns.
                    var fade = MathF.Max(0, 1 - radius);
                    // The rays weaken with the square of the distance, to a quarter at radius 0.5,
                    // and the bell blends them into a solid core. The picture is white so that the
                    // image's colour can tint it.
                    return Color.White.WithAlpha(float.Lerp(ray * fade * fade, 1, Pictures.Bell(radius, 0.26f)));
                }
            )
        );

    private sealed class Fanfare : Component
    {
        public const float SecondsToDrum = 0.7f;

        private IAudioSourceService _sounds = null!;

        /// <summary>
        /// Has to be called before Play, which uses the service without a check.
        /// </summary>
        public void SetDependencies(IAudioSourceService sounds) => _sounds = sounds;

        public void Play() => _sounds.Play2DSoundAsync(GameSounds.Load("ui/unlocked"), 0.6f, 1, default).Forget();
    }

    private sealed class Turning : Component, IUpdate
    {
        /// <summary>
        /// The angle comes from the clock and is not added up per frame, so the speed does not
        /// depend on the frame rate. After 60 seconds it is 420 % 360 = 60 degrees.
        /// </summary>
        public void Update() => Transform.LocalEulerAngles = new Vector3(0, 0, Host.Clock.RealTime * DegreesPerSecond % 360);
    }
}
