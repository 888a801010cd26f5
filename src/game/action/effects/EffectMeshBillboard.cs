namespace Quorel;

/// <summary>Turns the particle system at or below it toward the main camera, for particles that lie flat in their system.</summary>
public sealed class EffectMeshBillboard : Component
{
    private ParticleSystem? mParticle;
    private Camera? mTargetCamera;

    protected override void OnStart()
    {
        mParticle = Object.GetBelow<ParticleSystem>();
        mTargetCamera = Camera.Main;
    }

    protected override void OnStep()
    {
        if (mParticle.Exists() && mTargetCamera.Exists()) mParticle.Object.Forward = -mTargetCamera.Object.Forward;
    }
}
