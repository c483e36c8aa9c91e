using Slipline.Engine.Physics;

namespace Slipline.Engine.Tests.Physics;

public class BodyTests
{
    private readonly Ground _ground = new();

    [Fact]
    public void Forces_act_in_the_very_step_they_are_given()
    {
        var body = _ground.Box(new Vector3(0, 50, 0));
        body.UseGravity = false;
        body.Mass = 2;
        body.AngularDamping = 0;
        body.AddForce(new Vector3(100, 0, 0));
        body.AddForce(new Vector3(0, 0, 3), ForceMode.VelocityChange);
        _ground.Steps(1);
        Assert.Equal(1, body.Velocity.X, 4);
        Assert.Equal(3, body.Velocity.Z, 4);
        Assert.InRange(body.Position.X, 0.01f, 0.02f);
        _ground.Steps(1);
        Assert.Equal(1, body.Velocity.X, 4);

        // A push to the right at the front turns the body to the right.
        body.AddForceAt(new Vector3(1, 0, 0), body.Position + Vector3.UnitZ, ForceMode.Impulse);
        _ground.Steps(1);
        Assert.True(body.AngularVelocity.Y > 0.1f);
    }

    [Fact]
    public void A_falling_box_comes_to_rest_on_the_floor()
    {
        var body = _ground.Box(new Vector3(0, 3, 0));
        _ground.Steps(1);
        Assert.Equal(-9.81f * 0.02f, body.Velocity.Y, 3);
        _ground.Steps(150);
        Assert.Equal(0.5f, body.Position.Y, 0.02f);
        Assert.True(body.Velocity.Length() < 0.01f);
    }
}
