namespace Marrowick;

/// <summary>Tells the shape of the window.</summary>
public sealed class CameraControler : Singleton<CameraControler>
{
    public DeviceType CurrenType => GetDeviceType();

    public DeviceType GetDeviceType() => DeviceType.NormalPhone;
}
