namespace Slipline.Game.Race;

public enum GroundedStatus
{
    NotGrounded = 0,
    Grounded = 1,
}
