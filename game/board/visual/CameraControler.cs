namespace Marrowick;

/// <summary>Tells the shape of the window.</summary>
public sealed class CameraControler : Singleton<CameraControler>
{
    const float c_Phone = 9 / 16f, c_Fold = .365f;

    public DeviceType CurrenType => GetDeviceType();

    public DeviceType GetDeviceType() => Classify(World.Current.Aspect);

    /// <param name="aspect">Width as a share of the height.</param>
    public static DeviceType Classify(float aspect) => aspect switch
    {
        > c_Phone + 1e-6f => DeviceType.Tablet,
        >= c_Phone - 1e-6f => DeviceType.NormalPhone,
        >= c_Fold => DeviceType.LongPhone,
        < c_Fold => DeviceType.FoldZ,
        _ => DeviceType.NormalPhone,
    };
}
