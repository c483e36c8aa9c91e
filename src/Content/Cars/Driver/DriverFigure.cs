/*
 * Puts a seated driver together as a tree of scene objects and adds the components that pose it.
 * The pivot is at the hips. The torso hangs on it and carries the head and arms, while the legs
 * hang on the pivot itself and so do not lean with the back. Build joins the limbs in a Figure,
 * and Sit makes the targets on wheel and pedals that CarDriver receives for hands and feet. Meshes
 * are static and shared between drivers, but materials are made for each driver, because the
 * colours differ.
 */
using Slipline.Engine.Assets;
using Slipline.Engine.Drawing;
using Slipline.Engine.Figures;
using Slipline.Game.Ecs;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Builds a driver in suit and helmet. The origin is the middle of the steering wheel.</summary>
public static class DriverFigure
{
    // Metres. The hips are the middle of the pivot, and the back leans against the seat.
    private const float UpperArm = 0.31f;

    // Metres.
    private const float ForeArm = 0.28f;

    // Metres.
    private const float Thigh = 0.44f;

    // Metres.
    private const float Shin = 0.43f;

    /// <summary>
    /// Degrees about the x axis. The head turns 11 degrees the other way, which leaves the helmet 2
    /// degrees from upright.
    /// </summary>
    private const float Lean = -13;

    /// <summary>Metres, so that the hands hold the wheel at full lock.</summary>
    private const float ShoulderGive = 0.1f;

    // Metres from the camera.
    private const float LegsVisibleTo = 3;

    // Metres from the camera.
    private const float BodyVisibleTo = 12;

    // Metres from the camera.
    private const float HelmetVisibleTo = 32;

    // Metres from the camera at which the simple figure takes over.
    private const float FarFrom = 3.5f;

    // The seat scales the wheel that the hands reach for down to the size of the cars' wheels.
    private const float WheelScale = 0.78f;

    private static readonly Vector3 Hips = -SteeringWheel.FromHips;

    /// <summary>
    /// The two thicknesses belong to the ends of a bone. Neighbours share the one at their joint,
    /// 0.046 at the elbow and 0.06 at the knee, so change them in pairs to avoid a step.
    /// </summary>
    private static readonly Mesh UpperArmMesh = DriverShapes.Bone(UpperArm, 0.062f, 0.046f);
    private static readonly Mesh ForeArmMesh = DriverShapes.Forearm(ForeArm, 0.046f, 0.03f);
    private static readonly Mesh FarUpperArm = DriverShapes.FarBone(UpperArm, 0.062f, 0.046f);
    private static readonly Mesh FarForeArm = DriverShapes.FarForearm(ForeArm, 0.046f, 0.03f);
    private static readonly Mesh CloseUpForeArm = DriverShapes.CloseUpForearm(ForeArm, 0.046f, 0.029f);
    private static readonly Mesh ThighMesh = DriverShapes.Bone(Thigh, 0.082f, 0.06f);
    private static readonly Mesh ShinMesh = DriverShapes.Bone(Shin, 0.06f, 0.044f);

    /// <summary>
    /// Read once and shared, so building another driver opens no file.
    /// </summary>
    private static readonly DriverMeshes Baked = BakedDriver.Open();

    /// <summary>Hides the helmet from the seat's camera, which is inside it.</summary>
    private static readonly CloseUp Unseen = new(new Mesh("nothing", [], []), BakedCockpit.Reach);

    public static void Register(AssetRegistry assets)
    {
        assets.Register("driver_player", static () => new Template<EntityView>("driver_player", BuildPlayer));
        assets.Register(
            "driver_pvp_bot",
            static () => new Template<EntityView>("driver_pvp_bot", static () => Build(Color.Hex(0xD8262C), Color.Hex(0x222226)))
        );
    }

    public static SceneObject BuildPlayer() => Build(Color.Hex(0xF2F0EA), Color.Hex(0x2C4480));

    private static SceneObject Build(Color helmet, Color suit)
    {
        // One array serves all parts of this driver. A new one for each call keeps the colours of
        // player and bot apart.
        Material[] look =
        [
            new("suit")
            {
                BaseColor = suit,
                Smoothness = 0.06f,
                IsInCabin = true,
            },
            CarLook.CabinMaterial(),
            new("helmet") { BaseColor = helmet, Smoothness = 0.9f },
            new("trim") { BaseColor = DriverShapes.Stripe, Smoothness = 0.9f },
            new("visor") { BaseColor = Color.Hex(0x0A0C12), Smoothness = 0.97f },
        ];
        var driver = new SceneObject("Driver");
        driver.Add<EntityView>();
        var pivot = At(driver, "Driver Pivot", Hips);
        var torso = Show(At(pivot, "Torso", default, Lean), Baked.Torso, look, BodyVisibleTo, far: Baked.FarTorso);
        // Has no far mesh, so it keeps its shape up to 32 m, while torso and arms end at 12 m.
        Show(At(torso, "Head", new(0, 0.68f, 0.03f), 11), DriverShapes.Head, look, HelmetVisibleTo, Unseen);

        // The left side comes before the right. Each call also creates the scene objects of its
        // limb.
        driver.Add(new Figure(Arm(-1), Arm(1), Leg(-1), Leg(1)));
        driver.Add(new CarDriverAdapter());
        driver.Add(Sit(driver, pivot));
        return driver;

        Limb Arm(int side)
        {
            // Turns side -1 into 0 and 1 into 1, the order in which the gloves are stored.
            var hand = (side + 1) / 2;
            var upper = Show(At(torso, "Upper Arm", new(side * 0.2f, 0.44f, 0)), UpperArmMesh, look, BodyVisibleTo, far: FarUpperArm);
            // A bone runs along its own z axis, so the next joint lies at the bone's length on z.
            // Length of mesh and place of joint use the same constant and cannot drift apart.
            var lower = Show(
                At(upper, "Lower Arm", new(0, 0, UpperArm)),
                ForeArmMesh,
                look,
                BodyVisibleTo,
                new(CloseUpForeArm, Within: 1),
                FarForeArm
            );
            var end = Show(
                At(lower, "Arm End", new(0, 0, ForeArm)),
                Baked.Gloves[hand],
                look,
                BodyVisibleTo,
                new(Baked.CloseUpGloves[hand], Within: 1),
                Baked.FarGloves[hand]
            );
            return new Limb(upper.Transform, lower.Transform, end.Transform, new(side * 0.75f, -1, -0.2f), ShoulderGive);
        }

        Limb Leg(int side)
        {
            // No far mesh is needed: the legs vanish at 3 m, before the simple figure would take
            // over at 3.5 m.
            var upper = Show(At(pivot, "Upper Leg", new(side * 0.095f, 0, 0.03f)), ThighMesh, look, LegsVisibleTo);
            var lower = Show(At(upper, "Lower Leg", new(0, 0, Thigh)), ShinMesh, look, LegsVisibleTo);
            var end = Show(At(lower, "Leg End", new(0, 0, Shin)), DriverShapes.Foot, look, LegsVisibleTo);
            // The vector points outwards and up, where an arm's points outwards and down, as knees
            // and elbows do. The hips get no give.
            return new Limb(upper.Transform, lower.Transform, end.Transform, new(side * 0.35f, 1, 0));
        }
    }

    private static CarDriver Sit(SceneObject driver, SceneObject pivot)
    {
        var reach = At(driver, "Steering Wheel IK", default);
        // The holds below are children of this scaled object, so Hold divides their places by the
        // same factor.
        reach.Transform.LocalScale = new(WheelScale);
        var wheel = At(reach, "Steering Wheel", default, 22);
        // Each Hold and Pedal call makes an object of its own. The left hand's target and lhswt_W
        // therefore start at the same place but can move separately. The angles are degrees
        // anticlockwise from the right: 162 and 18 mirror each other, and 235 takes the right hand
        // past the bottom to the left side.
        return new CarDriver
        {
            avatarSettings = new() { ikActive = true, handTravel = 28 },
            driverPivot = pivot.Transform,
            steeringWheelIK = reach.Transform,
            steeringWheel = wheel.Transform,
            targetLeftHandIK = Hold(-1, 162),
            targetRightHandIK = Hold(1, 18),
            lhswt_W = Hold(-1, 162),
            lhswt_N = Hold(-1, 100),
            lhswt_S = Hold(-1, 260),
            rhswt_E = Hold(1, 18),
            rhswt_N = Hold(1, 80),
            rhswt_SW = Hold(1, 235),
            targetLeftFootIK = Pedal(-0.13f),
            leftFootObj = Pedal(-0.13f),
            targetRightFootIK = Pedal(0.1f),
            rightFootObj = Pedal(0.1f),
            // A paddle behind the rim, just above the hand: it changes gears without letting go of the wheel.
            handShift = Hold(1, 24),
            returnShiftTarget = Hold(1, 21),
        };

        // The wrist is nearer to the driver than what the hand holds.
        Transform Hold(int side, float angle)
        {
            var (sin, cos) = MathF.SinCos(angle * Angles.ToRadians);
            // A hand at the top of the wheel, at 90 degrees, is not turned at all; at 18 degrees
            // it is turned by -72.
            var turn = Angles.FromEuler(0, 0, angle - 90);
            var onRim = new Vector3(cos, sin, 0) * SteeringWheel.Radius;
            // The fist's offset turns with the hand before it is taken off, which leaves the place
            // of the wrist. The division cancels the scale of the parent: 0.175 m is stored as
            // 0.224 and comes out as 0.175 again.
            var hold = At(wheel, "Hold", (onRim - Vector3.Transform(Glove.Fist(side), turn)) / WheelScale);
            hold.Transform.LocalRotation = turn;
            return hold.Transform;
        }

        // About 0.69 m from the hip joint, less than the 0.87 m of thigh and shin together, so the
        // knees stay bent. As children of the pivot, the pedals keep this distance when it moves.
        Transform Pedal(float x) => At(pivot, "Pedal", new(x, -0.17f, 0.70f), -42).Transform;
    }

    private static SceneObject At(SceneObject parent, string name, Vector3 place, float pitch = 0) =>
        new(name, parent) { Transform = { LocalPosition = place, LocalRotation = Angles.FromEuler(pitch, 0, 0) } };

    /// <summary>
    /// Returns the item, so that a part can be placed, given its mesh and used as the parent of the
    /// next one in a single expression.
    /// </summary>
    private static SceneObject Show(
        SceneObject item,
        Mesh mesh,
        Material[] look,
        float visibleTo,
        CloseUp? closeUp = null,
        Mesh? far = null
    )
    {
        item.Add(
            new MeshRenderer
            {
                Mesh = mesh,
                FarMesh = far,
                FarFrom = FarFrom,
                CloseUp = closeUp,
                Materials = look,
                CastsShadow = false,
                VisibleTo = visibleTo,
            }
        );
        return item;
    }
}
