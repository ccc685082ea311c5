/// <summary>Lets a mask hide the listed objects: they are drawn after it. Sets them up on the first frame.</summary>
public sealed class MaskObject : Component
{
    const int AfterMasksQueue = 3002;

    public SceneObject[] ObjMasked = [];

    protected override void OnStart()
    {
        foreach (var masked in ObjMasked)
        {
            var view = masked.Find<MeshView>();
            if (view) view.GetOwnMaterial().Queue = AfterMasksQueue;
        }
    }
}
